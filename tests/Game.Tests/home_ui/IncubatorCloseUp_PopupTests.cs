using Engine;

namespace Game.Tests;

public class IncubatorCloseUp_PopupTests : HomeTest
{
    const int Newborn = 500;

    static IncubatorCloseUp_Popup Show(int index)
    {
        foreach (var egg in User.Me.EggDatas) (egg.StartIncubateTime, egg.SpecialEgg) = (default, Define.EggType.NORMAL);
        return Open<IncubatorCloseUp_Popup>(card => card.SettingPopup(index));
    }

    void AnswerHatch() => Server.Answer("user/egg-hatch", new { AddedCharacter = new UnitInfo { Id = Newborn } });

    [Theory]
    [InlineData(1, 5, "2 / 4")]  // the next egg moves up
    [InlineData(4, 5, "4 / 4")]  // there is none behind the last
    [InlineData(0, 1, null)]
    public void The_close_up_goes_on_to_the_next_egg(int index, int eggs, string? then)
    {
        User.Me.EggDatas.RemoveRange(eggs, User.Me.EggDatas.Count - eggs);
        AnswerHatch();
        var (card, egg) = (Show(index), User.Me.EggDatas[index]);
        Tap(card, "HatchBtn");
        Assert.DoesNotContain(egg, User.Me.EggDatas);
        Assert.Equal(Newborn, User.Me.UnitDatas[^1].Id);
        Loop.Advance(1);
        Assert.NotNull(UI.newUnit);
        Assert.Equal(then, card.IsAlive ? TextOf(card, "EggIndexText") : null);
    }

    [Fact]
    public void After_a_refusal_the_egg_lies_still_and_can_be_tried_again()
    {
        Server.Refuse("user/egg-hatch");
        var card = Show(0);
        Tap(card, "HatchBtn");
        Assert.Equal(Vector3.Zero, Part(card, "CenterEggPivot").LocalAngles);
        Assert.True(Part(card, "HatchBtn").Get<Button>()!.Interactable);
        Assert.Equal(5, User.Me.EggDatas.Count);
    }

    [Fact]
    public void Who_looks_away_meets_the_newcomer_all_the_same()
    {
        AnswerHatch();
        var card = Show(0);
        Tap(card, "HatchBtn");
        card.Exit();
        Loop.Advance(1);
        Assert.NotNull(UI.newUnit);
    }

    [Fact]
    public void Of_two_that_hatch_in_a_hurry_each_has_its_own_moment()
    {
        AnswerHatch();
        var card = Show(0);
        Tap(card, "HatchBtn");
        card.Exit();
        Server.Answer("user/egg-hatch", new { AddedCharacter = new UnitInfo { Id = Newborn + 1 } });
        Show(0).Hatch();
        Loop.Advance(2);
        Assert.Equal(1, UI.Root.Children.Count(popup => popup.Get<NewUnit_Popup>() != null));
        UI.newUnit!.OnGet();
        Loop.Advance(0.2);
        Assert.NotNull(UI.newUnit);
        Assert.NotNull(Game.Unit.GetUnit(Newborn + 1));
    }

    [Fact]
    public void One_key_is_enough_for_all_that_are_ready()
    {
        User.Me.EggDatas.RemoveRange(2, User.Me.EggDatas.Count - 2);
        var card = Show(0);
        User.Me.EggDatas[1].StartIncubateTime = TimeManager.CurrentTime;
        AnswerHatch();
        for (var stroke = 0; stroke < 20; stroke++)
        {
            Input.Strike(Key.Enter);
            Loop.Advance(0.2);
        }
        Assert.Equal((true, null), (card.IsAlive, UI.newUnit));
        Assert.Equal(["user/egg-hatch"], Server.Asked.Select(asked => asked.Path).Where(path => path.StartsWith("user/egg") || path.Contains("hammer")));
    }

    [Theory]
    [InlineData(-300)]
    [InlineData(300)]
    public void Where_an_egg_is_hatched_the_newcomer_is_welcomed(int beside)
    {
        AnswerHatch();
        var card = Show(0);
        var place = Finger.PointOf(Part(card, "HatchBtn")) + new Vector2(beside * Part(card, "HatchBtn").WorldScale.X, 0);
        Finger.Tap(place);
        Loop.Advance(3);
        Assert.NotNull(UI.newUnit);
        Finger.Tap(place);
        Loop.Advance(0.3);
        Assert.Null(UI.newUnit);
        Assert.DoesNotContain(Server.Asked, asked => asked.Path == "user/character-remove");
    }

    /// <summary>The button that enlarges the incubator lies right below.</summary>
    [Fact]
    public void One_click_too_many_after_the_last_egg_opens_nothing()
    {
        User.Me.EggDatas.RemoveRange(1, User.Me.EggDatas.Count - 1);
        AnswerHatch();
        var incubator = Open<Incubator_Popup>();
        var hatch = Part(Show(0), "HatchBtn");
        var place = Finger.PointOf(hatch) - new Vector2(0, hatch.Rect!.Height / 2 - 4);
        foreach (var pause in new[] { 3, 0.8, 2 })
        {
            Finger.Tap(place);
            Loop.Advance(pause);
        }
        Assert.Equal((0, null, incubator), (User.Me.EggDatas.Count, UI.newUnit, UI.GetCurrentPopup<UI_Popup>()));
    }

    [Fact]
    public void One_egg_hatches_once()
    {
        AnswerHatch();
        var card = Show(0);
        card.Hatch();
        card.Hatch();
        Loop.Advance(0.3);
        Assert.Single(Server.Asked, a => a.Path == "user/egg-hatch");
    }

    [Fact]
    public void Nobody_hatches_into_a_full_home()
    {
        while (Game.Unit.GetUnitCount() < Game.Unit.MaxUnitCount)
        {
            User.Me.UnitDatas.Add(new UnitInfo { Id = 1000 + User.Me.UnitDatas.Count });
            Game.Unit.Ice_SpawnUnit([User.Me.UnitDatas[^1].Id]);
        }
        Tap(Show(0), "HatchBtn");
        Assert.Equal(Words("noti_text_2"), Toast);
        Assert.DoesNotContain(Server.Asked, a => a.Path == "user/egg-hatch");
    }

    [Fact]
    public void A_lost_one_is_welcomed_whatever_becomes_of_its_star()
    {
        AnswerHatch();
        Server.Refuse("user/character-favorite-add");
        var card = Show(0);
        User.Me.EggDatas[0].SpecialEgg = Define.EggType.LOST_MUTATION;
        Tap(card, "HatchBtn");
        Loop.Advance(1);
        Assert.NotNull(UI.newUnit);
    }
}
