using Engine;

namespace Game.Tests;

/// <summary>From the bubble over a goal to the group that has left.</summary>
public class FieldPopupTests : HomeTest
{
    public FieldPopupTests() => new SceneObject("MainCam").Add<Camera>();

    static HuntTarget Prey(int index)
    {
        Game.Hunt.SpawnNewHuntTargets();
        return Game.Hunt.GetHuntTarget(index)!;
    }

    static LootPoint Point(int index) => Game.Loot.GetLootPoint(index)!;

    static int[] Group(UnitSetting_Popup popup) => [.. popup.GetSelectUnits().Select(unit => unit.UnitId)];

    [Fact]
    public void Prey_tells_what_it_yields()
    {
        User.Me.Map.Level = 4;
        var prey = Prey(108);
        var bubble = Open<HuntTargetInfo_Popup>(popup => popup.SetTarget(prey));
        Assert.Equal(("1–24", "1–9", $"{5 * 4 * prey.TargetData.GetLevel()}"),
            (TextOf(bubble, "Item2CountText"), TextOf(bubble, "Item5CountText"), TextOf(bubble, "Item1CountText")));

        User.Me.Fever.UntilFood = TimeManager.CurrentTime.AddHours(1);
        bubble.SetTarget(prey);
        Assert.Equal($"({5 * 4 * prey.TargetData.GetLevel()})", TextOf(bubble, "Item1BoostText"));
        bubble.Exit();

        EnterField();
        bubble = Open<HuntTargetInfo_Popup>(popup => popup.SetTarget(prey));
        Tap(bubble, "HuntBtn");
        Loop.Advance(0.5);
        Assert.False(UI.IsShowPopup<HuntTargetInfo_Popup>());
        Assert.NotNull(UI.HuntSetting);

        // When another window has changed something, no screen stays open.
        var buttons = UI.FieldHud!.Object.FindChild("FieldSideUISet")!;
        Assert.False(buttons.Active);
        UI.CloseAllPopupUI();
        Assert.True(buttons.Active);
    }

    /// <summary>Also where the button of the bubble comes up under the pointer.</summary>
    [Fact]
    public void A_double_click_on_prey_leaves_its_bubble_open()
    {
        EnterField();
        Game.Hunt.StopHuntTargetMove();
        var prey = Game.Hunt.GetHuntTarget(2)!;
        Game.Input.CamFollowTarget(prey.Object.Position, null, false);
        Loop.Advance(1);
        var bubble = Open<HuntTargetInfo_Popup>(popup => popup.SetTarget(prey));
        var at = Finger.PointOf(Part(bubble, "HuntBtn"));
        bubble.Exit();
        Assert.False(UI.IsShowPopup());
        Finger.Tap(at);
        Assert.True(UI.IsShowPopup<HuntTargetInfo_Popup>());
        Loop.Advance(0.25);
        Finger.Tap(at);
        Loop.Advance(0.5);
        Assert.True(UI.IsShowPopup<HuntTargetInfo_Popup>());
    }

    [Fact]
    public void An_open_side_panel_hears_that_the_wait_is_over()
    {
        EnterField();
        var guards = User.Me.Map.LootPoints[0];
        (guards.StartedTime, guards.Status.Hurts[0]) = (TimeManager.CurrentTime.AddSeconds(2 - Define.LootPointRecoveryTime[User.Me.Map.Level]), 1);
        Finger.Tap("SideBtn_Loot1");
        Loop.Advance(0.5);
        var panel = SceneObject.Find("Loot1_RecoveryText")!.Get<Label>()!;
        Assert.Contains("00:0", panel.Text);
        Advance(3);
        Assert.Equal("The egg is there", panel.Text);
    }

    [Theory]
    [InlineData("HuntBtn", true)]       // a double tap
    [InlineData("SideBtn_Loot2", false)]
    public void Whoever_taps_again_while_the_camera_flies_gets_where_the_last_tap_leads(string second, bool opensSetting)
    {
        EnterField();
        var bubble = Open<HuntTargetInfo_Popup>(popup => popup.SetTarget(Prey(2)));
        var at = Finger.PointOf(second == "HuntBtn" ? Part(bubble, second) : SceneObject.Find(second)!);
        Finger.Tap(Part(bubble, "HuntBtn"));
        Loop.Advance(0.05);
        Finger.Tap(at);
        Loop.Advance(1);
        Assert.Equal((false, opensSetting), (bubble.IsAlive, UI.HuntSetting != null));
        Assert.Equal(opensSetting ? 1 : 0, UI.GetPopupCount());
        Assert.False(SceneObject.Find("FieldTouchGuard") is { IsActive: true });
    }

    [Fact]
    public void The_field_rests_while_the_player_is_elsewhere()
    {
        EnterField();
        Assert.True(Game.Field.FieldSet.Active);
        Game.Game.ChangePlayMode(Define.PlayType.MutantRaid);
        Loop.Advance(4);
        Assert.False(Game.Field.FieldSet.Active);
    }

    static void EnterField()
    {
        Game.Game.ChangePlayMode(Define.PlayType.Field);
        Loop.Advance(4);
        Assert.False(UI.IsShowPopup());
    }

    [Fact]
    public void The_smallest_group_that_wins_goes_hunting()
    {
        Server.KeepPlayer();
        var popup = Open<HuntSetting_Popup>(popup => popup.SetTarget(Prey(2)));
        Assert.Single(Group(popup));
        Tap(popup, "MaxGroupBtn");
        var group = Group(popup);
        Assert.Equal(Trips.GroupSize(User.Me), group.Length);
        Assert.Equal(group.Max(id => Creature(id).Info!.GetLevel()), Creature(group[0]).Info!.GetLevel());
        var shown = TextOf(popup, "TimerText");

        Tap(popup, "HuntBtn");

        var hunt = Assert.Single(User.Me.Map.HuntingData);
        Assert.Equal(group, hunt.UnitIds);
        Assert.Equal(shown, Util.ToTimerTextFormat((int)hunt.GetTotalTime()));
        Assert.Equal(Define.StateType.Hunt, Creature(group[0]).UnitState);
        Assert.False(UI.IsShowPopup());
        // The next prey opens with the same choice.
        Assert.Equal(group.Length, Group(Open<HuntSetting_Popup>(next => next.SetTarget(Prey(3)))).Length);
    }

    [Fact]
    public void A_group_that_is_too_weak_has_no_tick_at_enough()
    {
        foreach (var unit in User.Me.UnitDatas) (unit.Status.Hp, unit.Status.Damage) = (1, 1);
        var popup = Open<HuntSetting_Popup>(popup => popup.SetTarget(Prey(40)));
        Assert.Equal((Words("hunt_result_lose"), false), (TextOf(popup, "ProbabilityText"), Part(popup, "CheckImage").Active));
        Tap(popup, "MaxGroupBtn");
        Assert.True(Part(popup, "CheckImage").Active);
    }

    [Fact]
    public void Whoever_may_not_leave_is_seen_at_home_again()
    {
        Server.Refuse("user/hunt-start");
        var popup = Open<HuntSetting_Popup>(popup => popup.SetTarget(Prey(2)));
        var hunter = Creature(Group(popup)[0]);
        Tap(popup, "HuntBtn");
        Assert.Contains(Server.Asked, asked => asked.Path == "user/field-refresh");
        Assert.True(hunter.IsAtHome && hunter.Body.Active);
    }

    [Fact]
    public void The_picker_hands_its_choice_to_the_group()
    {
        var popup = Open<LootSetting_Popup>(popup => popup.SetTarget(Point(0)));
        Assert.False(Part(popup, "LootBtn").Get<Button>()!.Interactable);
        popup.ShowChoosePopup();
        Loop.Advance(0.3);
        foreach (var id in new[] { 17, 19 }) UI.UnitChoose!.AddChooseUnit_FavoriteCheck(Creature(id));
        Tap(UI.UnitChoose!, "ChooseBtn");
        Assert.Equal([17, 19], Group(popup));
        Assert.Equal($"2 / {Trips.GroupSize(User.Me)}", TextOf(popup, "UnitSelectCountText"));
    }

    [Theory]
    [InlineData(1, "World1Btn", "The Green Plains – there is no way back.")]
    [InlineData(1, "World4Btn", "First comes\nSpinosaurus")]
    [InlineData(5, "World5Btn", null)]
    public void A_map_tells_why_it_is_out_of_reach(int level, string button, string? toast)
    {
        User.Me.Map.Level = level;
        var popup = Open<World_Popup>();
        Tap(popup, button);
        Assert.Equal(toast, Toast);
        Assert.Equal(toast != null, popup.IsAlive);
    }

    [Fact]
    public void A_group_can_be_called_back_as_long_as_it_is_under_way()
    {
        Server.KeepPlayer();
        Tap(Open<HuntSetting_Popup>(popup => popup.SetTarget(Prey(40))), "HuntBtn");
        var hunt = User.Me.Map.HuntingData[0];
        var group = new SceneObject("Group") { Position = Define.FieldPosOffSet + new Vector3(3, 0, 0) };
        var popup = Open<UnitGroupReturn_Popup>(popup =>
        {
            popup.InitHunt(hunt);
            popup.SetTarget(group);
        });
        Assert.Equal(Util.ToTimerTextFormat((int)hunt.GetTotalTime()), TextOf(popup, "RemainText"));
        Tap(popup, "ReturnBtn");
        Assert.False(popup.IsAlive);
        Assert.Empty(User.Me.Map.HuntingData);
        Assert.Equal(new Vector3(3, 0, 0), Assert.Single(User.Me.Map.ReturnData).StartPosition);
    }

    [Fact]
    public void Two_who_can_breed_stay_at_home()
    {
        foreach (var unit in User.Me.UnitDatas.Where(unit => unit.Id > 2)) unit.Growth ??= new() { FeedingTime = TimeManager.CurrentTime };
        Server.KeepPlayer();
        var popup = Open<LootSetting_Popup>(popup => popup.SetTarget(Point(0)));
        popup.SetUnit(Creature(1));
        Tap(popup, "LootBtn");
        Assert.Equal(Words("warning_all_zorvik_dead"), Toast);
        Assert.Empty(User.Me.Map.LootingData);
    }

    [Fact]
    public void One_more_guard_takes_on_the_look()
    {
        Server.KeepPlayer();
        User.Me.Inventory[Define.ItemType.RedPheromone] = Server.Player.Inventory[Define.ItemType.RedPheromone] = 1;
        foreach (var player in new[] { User.Me, Server.Player }) player.Map.LootPoints[1].Status.HasSkins = [true, false, false, false, false, false];
        var popup = Open<LootSetting_Popup>(popup => popup.SetTarget(Point(1)));
        Tap(popup, "RedPheromoneBtn");
        Assert.Contains("33%", TextOf(UI.GetCurrentPopup<RedPheromone_Popup>()!, "RateText"));
        Tap(UI.GetCurrentPopup<RedPheromone_Popup>()!, "LeftBtn");
        Assert.Equal(2, User.Me.Map.LootPoints[1].Status.HasSkins.Count(isMutant => isMutant));
        Assert.Equal(0, User.Me.GetItem(Define.ItemType.RedPheromone));
        Assert.False(UI.IsShowPopup());
    }
}
