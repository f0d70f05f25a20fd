using Engine;

namespace Game.Tests;

public class WidgetTests : HomeTest
{
    static T New<T>(string name = "Widget", SceneObject? parent = null) where T : Component, new()
    {
        var thing = new SceneObject(name, parent ?? UI.Root);
        thing.Add<Rect>().Size = new(400, 200);
        thing.Add<Image>();
        return thing.Add<T>();
    }

    [Fact]
    public void A_red_dot_learns_what_happened_while_it_was_hidden()
    {
        var handler = New<UIRedDotHandler>();
        var dot = handler.RedDot = new SceneObject("Dot", handler.Object);
        var hasNews = false;
        handler.Init(() => hasNews, GameObserverType.Data.Food);
        Assert.False(dot.Active);

        hasNews = true;
        GameObserver.Call(GameObserverType.Data.Food);
        Assert.True(dot.Active);

        handler.Object.Active = false;
        hasNews = false;
        GameObserver.Call(GameObserverType.Data.Food);
        handler.Object.Active = true;
        Assert.False(dot.Active);

        handler.RemoveHandler();
        hasNews = true;
        GameObserver.Call(GameObserverType.Data.Food);
        Assert.False(dot.Active);
    }

    [Fact]
    public void The_open_tab_stands_in_front_and_a_locked_one_stays_shut()
    {
        var control = New<UITabController>();
        var (bar, behind) = (control.Object, New<Image>("Behind").Object);
        Button[] tabs = [New<Button>("Daily", bar), New<Button>("Weekly", bar), New<Button>("Pass", bar)];
        tabs[1].Get<Image>()!.Color = new Color(1, 0.8f, 0.4f);
        (control.Tabs, control.BackTransform) = (tabs, behind);

        var opened = new List<string>();
        foreach (var tab in tabs) control.SetAction(tab.Name, () => opened.Add(tab.Name), block: () => tab.Name == "Pass");
        control.DefaultTab();
        Assert.Equal((0.5f, 0.4f, 1f), (tabs[1].Get<Image>()!.Color.R, tabs[1].Get<Image>()!.Color.G, tabs[1].Get<Image>()!.Color.A));

        control.Action("Weekly");
        control.Action("Pass");
        Assert.Equal(["Daily", "Weekly"], opened);
        Assert.Equal((behind, bar, behind), (tabs[0].Object.Parent, tabs[1].Object.Parent, tabs[2].Object.Parent));
        Assert.Equal(0.8f, tabs[1].Get<Image>()!.Color.G);
    }

    [Theory]
    [InlineData(63, 0, UISwipeListener.Direction.Right)]
    [InlineData(-135, 60, UISwipeListener.Direction.Left)]
    [InlineData(90, 90, UISwipeListener.Direction.Up)]
    [InlineData(20, -134, UISwipeListener.Direction.Down)]
    [InlineData(61, 0, UISwipeListener.Direction.None)]
    public void A_swipe_has_one_direction_even_in_a_list(float x, float y, UISwipeListener.Direction direction)
    {
        var list = New<ScrollView>("List");
        list.Content.Rect!.Size = new(400, 200);
        var area = New<UISwipeListener>("Area", list.Content);
        Loop.Advance(0.1);
        var heard = new List<UISwipeListener.Direction>();
        area.OnSwipe += heard.Add;

        Finger.DragBy(area.Object, new(x, y), 0.1);
        Assert.Equal([direction], heard);
    }

    [Fact]
    public void What_hears_clicks_hears_each_once_and_lets_its_list_scroll()
    {
        var list = New<ScrollView>("List");
        list.Content.Rect!.Size = new(400, 900);
        var row = New<Image>("Row", list.Content).Object;
        row.Rect!.Size = new(400, 900);
        var heard = new List<string>();
        void Tell() => heard.Add("action");
        row.BindEvent(Tell);
        row.BindEvent(Tell);
        row.BindEvent(touch => heard.Add("touch"));
        Loop.Advance(0.1);

        Finger.Tap(list.Object);
        Assert.Equal(["touch", "action"], heard);
        var start = list.ContentPosition;
        Finger.DragBy(list.Object, new(0, 80), 0.1);
        Assert.NotEqual(start, list.ContentPosition);
    }

    [Theory]
    [InlineData(nameof(Collection_Popup), nameof(Collection_BodyColor_Popup))]
    [InlineData(nameof(WarehouseInfo_Popup), nameof(WarehousePanel_Popup))]
    public void Pages_grow_with_the_sheet_that_they_lie_on(string sheet, string page)
    {
        Vector3 Scale(string name) => Assets.Instantiate(name, UI.Root)!.GetInChildren<GrowsWithWindow>()!.Object.LocalScale;
        foreach (var width in new[] { 1600, 4779 })
        {
            Screen.Width = width;
            Assert.Equal(Scale(sheet).X, Scale(page).X, 0.001f);
        }
        Screen.Width = Screen.DesignWidth;
    }

    [Fact]
    public void In_a_wide_window_the_foot_of_a_HUD_has_its_width_in_the_first_frame()
    {
        Screen.Width = 1650;
        var foot = Assets.Instantiate(nameof(UI_GameScene_Field), UI.Root)!.GetInChildren<StaysTogether>()!.Object;
        Assert.Equal(foot.Parent!.Rect!.Width, foot.Rect!.Width);
        Screen.Width = Screen.DesignWidth;
    }

    [Fact]
    public void What_a_leader_can_do_about_the_last_member_stays_on_a_low_sheet()
    {
        var sheet = New<Button>("Sheet").Object;
        sheet.Rect!.Size = new(1000, 900);
        var options = Assets.Instantiate(nameof(UI_MemberOptionSet), sheet)!.Get<UI_MemberOptionSet>()!;
        options.SetMemberData(new(), sheet.ToWorld(new(0, -400, 0)));
        var menu = Part(options, "OptionPivot").Rect!;
        Assert.Equal(sheet.Rect.Min.Y, menu.AnchoredPosition.Y + menu.Min.Y);
    }

    [Fact]
    public void A_panel_closes_on_a_tap_beside_it_and_not_on_its_own_button()
    {
        var opener = New<Button>("Opener");
        opener.Object.Rect!.AnchoredPosition = new(0, 600);
        var panel = New<UI_OutsideClickCloser>();
        var inside = New<Button>("Inside", panel.Object);
        panel.SetOnOffButton(opener.Object);
        Loop.Advance(0.1);

        Finger.Tap(inside.Object);
        Finger.Tap(opener.Object);
        Assert.True(panel.Object.Active);
        Finger.Tap(new Vector2(40, 40));
        Assert.False(panel.Object.Active);
    }

    [Fact]
    public void Panels_begin_where_they_are_sent_first_and_then_move_once()
    {
        var group = New<UIDynamicPanel>();
        var panel = New<Image>("Panel", group.Object).Object;
        group.Panels = [new() { Panel = panel, ExpandPos = new(0, 300, 0), ExpandSize = new(400, 800), CollapseSize = new(400, 100) }];

        group.Collapse(immediate: true);
        Assert.Equal((0, 100), (panel.Rect!.AnchoredPosition.Y, panel.Rect.Height));
        group.Expand();
        Loop.Advance(0.15);
        Assert.InRange(panel.Rect.Height, 400, 500);
        Loop.Advance(0.3);
        Assert.Equal((300, 800), (panel.Rect.AnchoredPosition.Y, panel.Rect.Height));
    }

    [Fact]
    public void An_event_dresses_only_what_has_a_look_for_its_theme()
    {
        var swapper = New<EventResourceSwapper>();
        var image = swapper.Get<Image>()!;
        image.Sprite = Assets.Sprite("check");
        swapper.Resources = [new() { Theme = 4, Object = new() { Active = false }, Image = new() { Color = new Color(1, 0, 0) } }];

        swapper.ApplyResource(5);
        Assert.True(swapper.Object.Active);
        swapper.ApplyResource(4);
        Assert.Equal((false, "check", new Color(1, 0, 0)), (swapper.Object.Active, image.Sprite!.Name, image.Color));
    }

    [Fact]
    public void The_clock_shows_the_players_time_then_the_worlds_and_then_nothing()
    {
        Device.TimeZone = TimeZoneInfo.CreateCustomTimeZone("Tokyo", TimeSpan.FromHours(9), "Tokyo", "Tokyo");
        var clock = Assets.Instantiate("UI_Timer", UI.Root)!.Get<UI_Timer>()!;
        (string, float) Shown() => (TextOf(clock, "TimeText"), Part(clock, "TimerParent").LocalScale.X);

        var seen = new List<(string, float)> { Shown() };
        for (var tap = 0; tap < 3; tap++)
        {
            Tap(clock, "UI_Timer");
            seen.Add(Shown());
        }
        const string world = "<size=70%>UTC\n</size>12:00";
        Assert.Equal([("21:00", 1), (world, 1), (world, 0), ("21:00", 1)], seen);
    }

    /// <summary>It is kept for the next time, and with it whatever it was about to do.</summary>
    Ranking_Popup OpenRanking()
    {
        Server.KeepPlayer();
        var ranking = Open<Ranking_Popup>();
        Assert.True(Comes(() => !Part(ranking, "TouchGuard").Active));
        return ranking;
    }

    [Fact]
    public void A_popup_that_comes_back_has_forgotten_how_it_left()
    {
        var ranking = OpenRanking();
        ranking.Exit();
        Loop.Advance(0.1);
        UI.CloseAllPopupUI();
        Loop.Step(1 / 60d);
        Assert.Same(ranking, OpenRanking());
        Assert.True(UI.IsShowPopup<Ranking_Popup>());
        Tap(ranking, "BGExitBtn");
        Assert.False(UI.IsShowPopup());
    }

    [Fact]
    public void A_popup_opens_on_top_also_when_others_have_closed_beneath()
    {
        OpenRanking().Exit();
        Loop.Advance(0.3);
        UI_Popup[] lower = [Open<Tip_Nest_Popup>(), Open<Tip_Map_Popup>()];
        Open<Tip_FoodValue_Popup>();
        foreach (var popup in lower) popup.Exit();
        Loop.Advance(0.3);

        Tap(OpenRanking(), "BGExitBtn");
        Assert.False(UI.IsShowPopup<Ranking_Popup>());
        Assert.True(UI.IsShowPopup<Tip_FoodValue_Popup>());
    }
}
