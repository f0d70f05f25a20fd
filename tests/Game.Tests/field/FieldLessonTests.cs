using Engine;

namespace Game.Tests;

/// <summary>Newcomers on the field, who do what the hand says. The game's own server answers.</summary>
public class FieldLessonTests : HomeTest
{
    static SceneObject? Hand => SceneObject.Find("TutoHand");

    public FieldLessonTests()
    {
        new SceneObject("MainCam").Add<Camera>();
        var settings = Managers.Global.LocalData;
        settings.TutorialHunting = false;
        // Yesterday's mood: nothing about the picker suits the lesson.
        (settings.UnitSortType, settings.UnitAscendingSort) = ((int)Define.SortType.Name, 1);
        User.Me.TutorialCount = 26;
        foreach (var unit in User.Me.UnitDatas) unit.CanActionTime = default;
        Server.KeepPlayer();
        Game.Game.ChangePlayMode(Define.PlayType.Field);
        Assert.True(Comes(() => !UI.IsShowPopup() && !Game.Game.IsSceneLoading));
    }

    /// <summary>Does what the hand says until it is so.</summary>
    void Follow(Func<bool> isDone)
    {
        for (var waited = 0; !isDone(); waited++)
        {
            Assert.True(waited < 120, $"Nothing to do: {string.Join(", ", UI.Root.Children.Where(popup => popup.Active))}");
            if (Hand is not { } hand || !Finger.Tap(hand)) Advance(1);
            Loop.Advance(0.3);
        }
    }

    [Fact]
    public void The_first_hunt_ends_where_the_group_is_put_together()
    {
        Game.Game.StartHuntingTutorial();
        Follow(() => UI.HuntSetting != null);
        Assert.True(Comes(() => UI.GetPopupCount() == 1));
        Assert.True(Managers.Global.LocalData.TutorialHunting);
    }

    [Fact]
    public void The_first_looting_goes_on_to_the_battle()
    {
        Game.Game.StartLootingTutorial();
        Follow(() => User.Me.TutorialCount == 27);
        Assert.Equal(3, User.Me.Map.LootingData.Single().UnitIds.Count);
        Follow(() => Game.Loot.IsBattleSimulation(0));
        Assert.False(UI.IsShowPopup());
    }

    [Fact]
    public void A_refused_lesson_closes_and_the_trip_goes_on()
    {
        Server.Refuse("user/tutorial-claim");
        Game.Game.StartLootingTutorial();
        Follow(() => User.Me.Map.LootingData.Count == 1);
        Assert.True(Comes(() => !UI.IsShowPopup()));
        Assert.Equal(26, User.Me.TutorialCount);
        Assert.NotNull(Game.Group.GetUnitGroup<LootUnitGroup>(User.Me.Map.LootingData[0].GroupId));
    }

    /// <summary>Nobody sends those whom they love, and two have to stay at home.</summary>
    [Theory]
    [InlineData(1, 24, true)]
    // Those before them sit in the nests.
    [InlineData(9, 12, false)]
    public void Whoever_has_too_few_gets_the_ticket_and_no_lesson(int firstGrown, int lastGrown, bool areLoved)
    {
        foreach (var unit in User.Me.UnitDatas)
        {
            if (unit.Id < firstGrown || unit.Id > lastGrown) unit.Growth = new() { FeedingTime = TimeManager.CurrentTime };
            if (areLoved) User.Me.FavoriteUnitList.Add(unit.Id);
        }
        Server.KeepPlayer();
        Game.Game.StartLootingTutorial();
        Follow(() => UI.LootSetting != null);
        Assert.Equal(27, User.Me.TutorialCount);
        Assert.Null(Hand);
    }
}
