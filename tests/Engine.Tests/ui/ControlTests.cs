namespace Engine.Tests;

public class ControlTests : UiTest
{
    TextInput Input(string name, int limit = 0)
    {
        var field = Box(name, 0, 0, 600, 100);
        field.Add<Image>();
        field.Add<Label>();
        var input = field.Add<TextInput>();
        input.Limit = limit;
        return input;
    }

    static void Type(string text)
    {
        Engine.Input.Type(text);
        Loop.Step(0.1);
    }

    static void Strike(Key key)
    {
        Engine.Input.Strike(key);
        Loop.Step(0.1);
    }

    [Theory]
    [InlineData(5, "ab👨‍👩‍👧", "ab")]
    [InlineData(10, "ab👨‍👩‍👧c", "ab👨‍👩‍👧")]
    [InlineData(3, "abcd", "abc")]
    public void A_limit_never_cuts_through_a_character(int limit, string typed, string kept)
    {
        var input = Input("Name", limit);
        input.Text = typed;
        Assert.Equal(kept, input.Text);
    }

    [Fact]
    public void An_input_that_filters_its_own_text_settles_after_one_more_event()
    {
        var input = Input("Count");
        var heard = new List<string>();
        input.Changed += text =>
        {
            heard.Add(text);
            input.Text = string.Concat(text.Where(char.IsDigit));
        };
        // Whoever listens after the one that wrote back hears only what holds.
        input.Changed += text => heard.Add($"[{text}]");

        Finger.Tap(input.Object);
        Type("1a2");
        input.Text = "12";
        Type("b");
        Assert.Equal(["1a2", "12", "[12]", "12b", "12", "[12]"], heard);
    }

    [Fact]
    public void Tab_goes_round_the_fields_that_can_be_written_in()
    {
        var (name, closed, tag) = (Input("Name"), Input("Closed"), Input("Tag"));
        closed.Interactable = false;
        name.Edit();
        foreach (var letter in "abc")
        {
            Type($"{letter}");
            Strike(Key.Tab);
            Loop.Step(0.1);
        }
        Assert.Equal(("ac", "", "b"), (name.Text, closed.Text, tag.Text));
    }

    [Fact]
    public void Only_the_touched_input_is_written_in_until_another_place_is_touched()
    {
        var name = Input("Name", limit: 7);
        var told = "";
        name.Selected += () => told += "selected ";
        name.Submitted += text => told += $"submitted {text} ";
        name.Ended += text => told += $"ended {text} ";
        Type("lost");
        Finger.Tap(name.Object);
        Type("Rex😀\n");
        // An overlay does not take the focus.
        NewCanvas("Notice", 50).Add<Image>();
        Strike(Key.Left);
        Type("y");
        Strike(Key.Left);
        Strike(Key.Backspace);
        Device.Clipboard = "1234";
        Engine.Input.Strike(Key.V);
        Engine.Input.Hold(Key.Control);
        Loop.Step(0.1);
        Assert.Equal("Re12y😀", name.Text);
        Finger.Tap(new Vector2(50));
        Assert.False(name.IsEditing);

        SceneObject.Find("Notice")!.Active = false;
        Finger.Tap(name.Object);
        Strike(Key.Enter);
        Type("late");
        Assert.Equal("selected ended Re12y😀 selected submitted Re12y😀 ended Re12y😀 ", told);
    }

    [Fact]
    public void A_chat_takes_one_line_after_another()
    {
        var line = Input("Line", limit: 20);
        line.GoesOn = true;
        var said = "";
        line.Submitted += text => (said, line.Text) = ($"{said}{text}|", "");
        Finger.Tap(line.Object);
        foreach (var words in new[] { "Hello", "Who is here?" })
        {
            Type(words);
            Strike(Key.Enter);
        }
        Assert.Equal("Hello|Who is here?|", said);
    }

    [Theory]
    [InlineData(Key.A, "Hunters")]
    [InlineData(Key.C, "Group2Hunters")]
    public void What_is_typed_takes_the_place_of_marked_words(Key key, string text)
    {
        var name = Input("Name", limit: 14);
        name.Text = "Group2";
        Finger.Tap(name.Object);
        Strike(Key.End);
        Engine.Input.Hold(Key.Control);
        Strike(key);
        Type("Hunters");
        Assert.Equal(text, name.Text);
        Strike(Key.Backspace);
        Assert.Equal(text[..^1], name.Text);
    }

    [Fact]
    public void With_control_keys_take_whole_words()
    {
        var name = Input("Name");
        name.Text = "big old Rex ";
        Finger.Tap(name.Object);
        Strike(Key.End);
        foreach (var key in new[] { Key.Backspace, Key.Left, Key.Left, Key.Delete })
        {
            Engine.Input.Hold(Key.Control);
            Strike(key);
        }
        Assert.Equal(" old ", name.Text);
    }

    /// <summary>Each key changes the last syllable, until another begins.</summary>
    [Fact]
    public void A_korean_syllable_shows_while_it_grows_and_a_tap_finishes_it()
    {
        var (name, next) = (Input("Name", limit: 3), Input("Next"));
        next.Object.Rect!.AnchoredPosition = new(0, 500);
        void Grow(string finished, string growing, string shown)
        {
            Engine.Input.Grow(growing);
            Type(finished);
            Assert.Equal(shown, name.Text);
        }

        Finger.Tap(name.Object);
        Grow("", "ㅎ", "ㅎ");
        Grow("", "한", "한");
        Grow("한", "ㄱ", "한ㄱ");
        Grow("", "그", "한그");
        // The input method has taken the last stroke back.
        Engine.Input.Strike(Key.Backspace);
        Grow("", "ㄱ", "한ㄱ");
        Grow("", "글", "한글");
        Strike(Key.Left);
        Type("-");
        Assert.Equal("한-글", name.Text);
        Grow("", "ㅎ", "한-글");
        Grow("", "", "한-글");
        Strike(Key.Backspace);
        Grow("", "하", "한하글");
        // It ends with a shortcut, and nobody tells what it has become.
        Engine.Input.Hold(Key.Control);
        Grow("", "", "한하글");
        Strike(Key.Backspace);
        Grow("", "하", "한하글");
        Finger.Tap(next.Object);
        Type("a");
        Assert.Equal(("한하글", "a"), (name.Text, next.Text));
    }

    /// <summary>As in every program on a PC: where one clicks, one writes.</summary>
    [Fact]
    public void Clicks_place_the_caret_and_mark_words()
    {
        var name = Input("Name");
        name.Text = "big old Rex";
        var label = name.Object.Get<Label>()!;
        Vector2 At(int character) => label.Object.ToWorld(new(label.CaretAt(character) - new Vector2(0, 20), 0)) is var at ? new(at.X, at.Y) : default;

        Finger.Tap(At(3));
        Type("ger");
        Assert.Equal("bigger old Rex", name.Text);
        Loop.Advance(1);
        Finger.Tap(At(8));
        Finger.Tap(At(8));
        Type("young");
        Assert.Equal("bigger young Rex", name.Text);
        Strike(Key.Home);
        for (var i = 0; i < 7; i++)
        {
            Engine.Input.Hold(Key.Shift);
            Strike(Key.Right);
        }
        Strike(Key.Delete);
        Assert.Equal("young Rex", name.Text);

        name.Multiline = label.Wraps = true;
        name.Text = "one\ntwo\nthree";
        Loop.Advance(1);
        Finger.Tap(At(5));
        Strike(Key.Down);
        Type("!");
        Assert.Equal("one\ntwo\nth!ree", name.Text);
    }

    [Fact]
    public void A_long_text_stays_within_its_field_when_something_appears_beside_it()
    {
        var name = Input("Name");
        name.Text = "Wwwwwwwwwwwwww";
        Finger.Tap(name.Object);
        name.Object.Rect!.SizeDelta = new Vector2(300, 100);
        Loop.Step(0.1);
        Assert.InRange(name.Object.Get<Label>()!.PreferredWidth, 200, 300);
    }

    [Fact]
    public void A_slider_keeps_its_range_and_tells_only_real_changes()
    {
        var slider = Box("Slider", 100, 0, 400, 60).Add<Slider>();
        slider.Object.Add<Image>();
        (slider.Min, slider.Max, slider.Whole) = (1, 5, true);
        var heard = new List<float>();
        slider.Changed += heard.Add;

        Finger.Drag(new(100, 30), new(300, 30), 0.05);
        slider.Value = 3.2f;
        slider.SetQuietly(9);
        slider.Max = 4;
        Finger.Drag(new(450, 30), new(900, 300), 0.05);
        Assert.Equal([2, 3, 4], heard.Distinct());
        Assert.Equal(4, slider.Value);
    }

    [Fact]
    public void A_choice_is_made_from_the_open_list_or_by_code()
    {
        var hour = Box("Hour", 100, 1000, 300, 100).Add<DropDown>();
        hour.Object.Add<Image>();
        var caption = Box("Text", 0, 0, 300, 100, hour.Object).Add<Label>();
        for (var i = 0; i < 24; i++) hour.Add($"{i}:00");
        var heard = new List<int>();
        hour.Changed += heard.Add;

        Finger.Tap(hour.Object);
        Finger.Tap(new Vector2(250, 850));
        Assert.False(hour.IsOpen);
        Assert.Equal("1:00", caption.Text);
        Finger.Tap(hour.Object);
        Finger.Tap(new Vector2(900, 500));
        Assert.False(hour.IsOpen);

        hour.Value = 1;
        hour.Value = 99;
        hour.SetQuietly(3);
        hour.Clear();
        Assert.Equal((0, ""), (hour.Value, caption.Text));
        Assert.Equal([1, 23], heard);
    }

    [Fact]
    public void A_button_fades_and_works_while_the_game_stands_still()
    {
        Time.Scale = 0;
        var clicks = "";
        var button = Button("Buy", 0, 0, 200, 100, () => clicks += "code ").Get<Button>()!;
        button.TemplateClicked += () => clicks += "template ";
        button.Colors = new ButtonColors { Pressed = Color.Black, Disabled = Color.Clear };
        var image = button.Get<Image>()!;

        Finger.Press(button.Object);
        Loop.Advance(0.05);
        Assert.InRange(image.Shade.R, 0.05f, 0.95f);
        Loop.Advance(0.2);
        Assert.Equal((Color.Black, Color.White), (image.Shade, image.Color));
        Finger.Release();
        Assert.Equal("template code ", clicks);

        Screen.Add<Group>().Interactable = false;
        Loop.Advance(0.2);
        Assert.Equal(Color.Clear, image.Shade);
        Finger.Tap(button.Object);
        button.ClearListeners();
        button.Click();
        Assert.Equal("template code template ", clicks);
    }
}
