namespace Engine.Tests;

public class TouchTests : UiTest
{
    string _heard = "";

    [Fact]
    public void A_popup_that_opens_under_the_held_pointer_takes_no_click()
    {
        Box("Opener", 0, 0, 200, 200).Add<Image>();
        Screen.Child("Opener")!.Add<TouchHandler>().Pressed += _ =>
            Button("Yes", 0, 0, 300, 300, () => _heard += "yes ", NewCanvas("Popup", 10));

        Finger.Press(new Vector2(100));
        Finger.Release();
        Assert.Equal("", _heard);
        Finger.Tap(new Vector2(100));
        Assert.Equal("yes ", _heard);
    }

    [Theory]
    [InlineData(true, "yes ")]
    [InlineData(false, "")]
    public void A_shield_that_comes_up_under_a_held_finger_takes_no_click_away(bool isLate, string heard)
    {
        Button("Yes", 0, 0, 200, 200, () => _heard += "yes ");
        var cover = Box("Cover", 0, 0, 400, 400, NewCanvas("Cover", 10));
        cover.Add<Image>();
        cover.Active = false;
        cover.Add<Shield>();
        cover.Active = !isLate;

        Finger.Press(new Vector2(100));
        cover.Active = true;
        Finger.Release();
        Assert.Equal(heard, _heard);
        Finger.Tap(new Vector2(100));
        Assert.Equal(heard, _heard);
    }

    [Fact]
    public void A_button_inside_a_button_acts_alone_and_may_destroy_itself()
    {
        var outer = Button("Outer", 0, 0, 400, 400, () => _heard += "outer ");
        SceneObject inner = null!;
        inner = Button("Inner", 100, 100, 100, 100, () => inner.Destroy(), outer);
        inner.Get<Button>()!.Clicked += () => _heard += "inner ";

        Finger.Tap(new Vector2(150));
        Loop.Advance(0.5);
        Finger.Tap(new Vector2(150));
        Assert.Equal("inner outer ", _heard);
    }

    [Theory]
    [InlineData(100, 0, 1, "")]
    [InlineData(100, 0.2, 1, "")]
    [InlineData(100, 0.2, 1, "", true)]     // also on its own screen
    [InlineData(100, 0.4, 1, "below ")]
    [InlineData(100, 0.2, 2, "below ")]     // who tries again waits no longer
    [InlineData(200, 0, 1, "below ")]
    public void A_hand_that_taps_on_misses_what_its_first_tap_has_uncovered(float place, float pause, int taps, string heard, bool isCover = false)
    {
        Button("Below", 0, 0, 400, 400, () => _heard += "below ");
        var popup = isCover ? Box("Cover", 0, 0, 400, 400) : NewCanvas("Popup", 10);
        Button("Apply", 0, 0, 400, 400, () => popup.Destroy(), popup);

        Finger.Tap(new Vector2(100));
        for (; taps > 0; taps--)
        {
            Loop.Advance(pause);
            Finger.Tap(new Vector2(place));
        }
        Assert.Equal(heard, _heard);
    }

    /// <summary>Two sheets whose close marks lie above each other, with a veil around them.</summary>
    [Theory]
    [InlineData(100, 0.2, "second first ")]         // one mark after the other
    [InlineData(300, 0.2, "second first below ")]   // beside them, until nothing is in the way of what one sees there
    [InlineData(300, 0.1, "second first ")]         // by a double tap, which counts as one
    [InlineData(500, 0.2, "yes second ")]           // at a button that goes with its tap and leaves the veil
    public void Who_wants_out_need_not_wait(float place, float pause, string heard)
    {
        Button("Below", 200, 0, 200, 200, () => _heard += "below ");
        foreach (var name in new[] { "first", "second" })
        {
            var sheet = NewCanvas(name, 10);
            sheet.Add<Image>().Color = new(0, 0, 0, 0.5f);
            var mark = Button("Mark", 0, 0, 200, 200, () =>
            {
                _heard += $"{name} ";
                sheet.Destroy();
            }, sheet).Get<Button>()!;
            mark.IsWayOut = true;
            sheet.Add<TapRelay>().To = mark;
            SceneObject yes = null!;
            yes = Button("Yes", 400, 0, 200, 200, () =>
            {
                _heard += "yes ";
                yes.Active = false;
            }, sheet);
        }
        Loop.Advance(0.3);
        for (var taps = 0; taps < 3; taps++)
        {
            Finger.Tap(new Vector2(place, 100));
            Loop.Advance(pause);
        }
        Assert.Equal(heard, _heard);
    }

    [Theory]
    [InlineData(0.1, "")]       // a hand that is still busy with what lay there before
    [InlineData(0.3, "left ")]
    public void A_tap_beside_a_sheet_closes_it_unless_it_has_only_just_come_up(double pause, string heard)
    {
        Button("Open", 0, 0, 200, 200, () =>
        {
            var sheet = NewCanvas("Sheet", 10);
            sheet.Add<Image>();
            sheet.Add<TapRelay>().To = Button("Mark", 0, 0, 200, 200, () => _heard += "left ", sheet).Get<Button>();
        });
        Finger.Tap(new Vector2(100));
        Loop.Advance(pause);
        Finger.Press(new Vector2(400));
        Loop.Advance(0.2);
        Finger.Release();
        Assert.Equal(heard, _heard);
    }

    [Theory]
    [InlineData(0.05, "")]
    [InlineData(0.1, "buy ")]
    public void A_press_that_a_slow_frame_hears_of_late_is_not_meant_for_what_that_frame_shows(double pause, string heard)
    {
        Button("Open", 0, 0, 200, 200, () => Button("Buy", 200, 0, 200, 200, () => _heard += "buy ", NewCanvas("Shop", 10)));
        Finger.Tap(new Vector2(100));
        Input.Press(new(300, 100), Time.RealNow + pause);
        Input.Release();
        Loop.Step(0.1);
        Assert.Equal(heard, _heard);
    }

    /// <summary>The sheet shrinks after the first tap. Only who wanted out knows what lies behind it.</summary>
    [Theory]
    [InlineData(300, true, "below ")]
    [InlineData(300, false, "")]
    [InlineData(100, true, "")]         // the second half of a double tap
    public void A_tap_on_what_goes_is_for_what_lies_there_afterwards(float place, bool isWayOut, string heard)
    {
        Button("Below", 0, 0, 400, 400, () => _heard += "below ");
        var sheet = NewCanvas("Sheet", 10);
        Box("Paper", 0, 0, 400, 400, sheet).Add<Image>();
        Button("Leave", 0, 0, 200, 200, () => Box("Cover", 0, 0, 400, 400, sheet).Add<Image>().Object.Add<Settling>(), sheet)
            .Get<Button>()!.IsWayOut = isWayOut;

        Finger.Tap(new Vector2(100));
        Loop.Advance(0.1);
        Finger.Tap(new Vector2(place));
        Assert.Equal("", _heard);
        sheet.Destroy();
        Loop.Advance(0.1);
        Assert.Equal(heard, _heard);
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(0.5, "hunt ")]
    public void The_second_half_of_a_double_tap_misses_what_the_first_half_has_brought_up(float pause, string heard)
    {
        new SceneObject("Eye") { Position = new(0, 0, -10) }.Add<Camera>();
        var prey = new SceneObject("Prey");
        prey.Add<Collider>();
        prey.Add<TouchHandler>().Clicked += _ => Button("Hunt", 0, 0, 4000, 4000, () => _heard += "hunt ", NewCanvas("Popup", 10));

        var place = Finger.PointOf(prey);
        Finger.Tap(place);
        Loop.Advance(pause);
        Finger.Tap(place);
        Assert.Equal(heard, _heard);
    }

    /// <summary>A button that is about to pop up, say.</summary>
    [Fact]
    public void What_has_shrunk_to_nothing_is_in_nobodys_way()
    {
        Button("Below", 0, 0, 400, 400, () => _heard += "below ");
        var small = Button("Small", 100, 100, 100, 100, () => _heard += "small ");
        small.LocalScale = Vector3.Zero;
        Finger.Tap(new Vector2(150));
        small.LocalScale = Vector3.One;
        Loop.Advance(0.5);
        Finger.Tap(new Vector2(150));
        Assert.Equal("below small ", _heard);
    }

    [Fact]
    public void A_click_is_press_and_release_on_the_same_button()
    {
        Button("Left", 0, 0, 200, 200, () => _heard += "left ");
        Button("Right", 200, 0, 200, 200, () => _heard += "right ");

        Finger.Drag(new(100, 100), new(300, 100), 0.1);
        Assert.Equal("", _heard);
        Finger.Drag(new(110, 100), new(190, 100), 0.1);
        // Both within one frame.
        Input.Press(new(300, 100));
        Input.Release();
        Loop.Step(0.1);
        Assert.Equal("left right ", _heard);
    }

    [Fact]
    public void The_front_takes_the_touch_unless_it_is_off_or_lets_it_through()
    {
        Button("Low", 0, 0, 200, 200, () => _heard += "low ", NewCanvas("Low", 1));
        Button("High", 0, 0, 200, 200, () => _heard += "high ", NewCanvas("High", 2));
        var cover = Box("Cover", 0, 0, 200, 200, NewCanvas("Equal", 2));
        var image = cover.Add<Image>();
        image.Color = Color.Clear;
        var group = cover.Parent!.Add<Group>();

        Finger.Tap(new Vector2(50));
        Assert.Equal("", _heard);
        image.TakesTouches = false;
        Loop.Advance(0.5);
        Finger.Tap(new Vector2(50));
        (image.TakesTouches, group.TakesTouches) = (true, false);
        Finger.Tap(new Vector2(50));
        Assert.Equal("high high ", _heard);

        SceneObject.Find("High")!.Child("High")!.Get<Button>()!.Interactable = false;
        Assert.True(Finger.Tap(SceneObject.Find("High")!.Child("High")!));
        Assert.Equal("high high ", _heard);
        Assert.Equal(["High", "Low"], Touches.HitsAt(new(50)).Select(o => o.Name));
        image.TouchPadding = new(0, 0, 30, 0);
        group.TakesTouches = true;
        Assert.Equal(["Cover"], Touches.HitsAt(new(220, 50)).Select(o => o.Name));
    }

    [Fact]
    public void Only_the_drawn_shape_takes_touches_when_asked_for()
    {
        var image = Box("Egg", 0, 0, 200, 200).Add<Image>();
        image.Sprite = new Sprite("Egg", "<svg xmlns='http://www.w3.org/2000/svg' width='100' height='100'><circle cx='50' cy='30' r='30'/></svg>");
        (image.AlphaLimit, image.KeepsAspect) = (0.5f, true);
        Assert.Single(Touches.HitsAt(new(100, 190)));
        Assert.Empty(Touches.HitsAt(new(5, 190)));
        Assert.Empty(Touches.HitsAt(new(100, 30)));
    }

    [Fact]
    public void Things_of_the_world_are_touched_where_no_screen_covers_them()
    {
        new SceneObject("Eye") { Position = new(0, 0, -10) }.Add<Camera>();
        var nest = new SceneObject("Nest") { Position = new(2, 1, 0) };
        nest.Add<Collider>();
        var handler = nest.Add<TouchHandler>();
        handler.Clicked += _ => _heard += "nest ";
        handler.Hovered += isOver => _heard += isOver ? "over " : "gone ";

        Assert.True(Finger.Tap("Nest"));
        Screen.Add<Image>();
        Assert.False(Finger.Tap("Nest"));
        Assert.Equal("over nest gone ", _heard);
    }

    [Fact]
    public void A_short_way_is_a_click_and_a_long_one_a_drag_that_can_be_passed_on()
    {
        var outer = Box("Outer", 0, 0, 400, 400);
        var inner = Box("Inner", 0, 0, 200, 200, outer);
        inner.Add<Image>();
        var (above, below) = (outer.Add<TouchHandler>(), inner.Add<TouchHandler>());
        below.Clicked += _ => _heard += "click ";
        below.DragBegan += touch => { _heard += "begin "; touch.Pass(); };
        below.DragEnded += _ => _heard += "end ";
        above.DragBegan += _ => _heard += "above ";
        above.DragEnded += _ => _heard += "never ";

        Finger.Drag(new(100, 100), new(124, 100), 0.05);
        Finger.Drag(new(100, 100), new(125, 100), 0.05);
        Assert.Equal("click begin above end ", _heard);
    }
}
