namespace Engine.Tests;

[PlainNumbers]
public class ScrollTests : UiTest
{
    ScrollView View(string name, float width, float height, float contentWidth, float contentHeight, SceneObject? parent = null)
    {
        var view = Box(name, 0, 0, width, height, parent).Add<ScrollView>();
        view.Object.Add<Image>();
        view.Content.Rect!.Size = new(contentWidth, contentHeight);
        return view;
    }

    [Fact]
    public void Content_stays_within_its_view_and_tells_where_it_stands()
    {
        var view = View("View", 500, 500, 500, 2500);
        Loop.Step(0.1);
        var heard = new List<string>();
        view.Changed += at => heard.Add($"{at.Y:0.##}");

        view.Position01 = new(0, 0.25f);
        Loop.Step(0.1);
        Loop.Step(0.1);
        Assert.Equal(1500, view.ContentPosition.Y);
        view.Position01 = new(0, -3);
        Loop.Step(0.1);
        view.ContentPosition = new(0, 9999);
        Loop.Step(0.1);
        // A shorter text takes the place of the long one.
        view.Content.Rect!.Height = 1000;
        Loop.Step(0.1);
        Assert.Equal(500, view.ContentPosition.Y);
        view.Content.Rect.Height = 100;
        Loop.Step(0.1);
        Assert.Equal("0 400 500 100", On(view.Content));
        Assert.Equal(["0.25", "0", "0", "1"], heard);
    }

    [Fact]
    public void The_wheel_scrolls_what_lies_under_the_pointer_and_nothing_else()
    {
        var page = View("Page", 500, 500, 500, 2500);
        var strip = View("Strip", 500, 100, 2000, 100, page.Content);
        (strip.Horizontal, strip.Vertical) = (true, false);
        strip.Object.Rect!.AnchoredPosition = new(0, 2200);
        var other = View("Other", 500, 500, 500, 2500);
        other.Object.Rect!.AnchoredPosition = new(600, 0);
        Loop.Step(0.1);

        float Turn(Vector2 at)
        {
            Input.Move(at);
            Input.Scroll(-1);
            Loop.Step(1 / 60d);
            var left = Input.Pinch;
            Loop.Advance(1);
            return left;
        }

        Assert.Equal(0, Turn(Finger.PointOf(strip.Object)));
        Assert.Equal((240, 0, 0), ((int)MathF.Round(page.ContentPosition.Y), strip.ContentPosition.X, other.ContentPosition.Y));
        // The world still has its zoom.
        Assert.Equal(-60, Turn(new(1200, 2600)));
    }

    [Fact]
    public void The_bar_goes_where_the_mouse_pulls_it()
    {
        var view = View("View", 500, 500, 500, 2500);
        view.Bar = new Sprite("Bar", "<svg xmlns='http://www.w3.org/2000/svg' width='9' height='9'/>");
        Loop.Step(0.1);
        // The bar is a fifth as long as its way.
        var top = Finger.PointOf(view.Object) + new Vector2(245, 240);
        Finger.Drag(top, top - new Vector2(0, 200), 0.2);
        Loop.Advance(0.5);
        Assert.Equal(1000, view.ContentPosition.Y, 1f);
    }

    [Fact]
    public void A_finger_between_two_rows_pulls_the_list_too()
    {
        var taps = 0;
        Button("Behind", 0, 0, 500, 500, () => taps++);
        var list = Box("List", 0, 0, 500, 500).Add<ScrollView>();
        list.Content.Rect!.Size = new(500, 2500);
        Loop.Step(0.1);
        // All the way in one frame, as when it has waited for the sheet to grow.
        Finger.Drag(new(250, 100), new(250, 400), 0);
        Assert.Equal(300, list.ContentPosition.Y, 1f);

        // Where all fits, it goes to what lies behind.
        list.Content.Rect.Height = 300;
        Loop.Advance(0.1);
        Finger.Tap(new Vector2(250, 100));
        Assert.Equal(1, taps);
    }

    [Fact]
    public void A_flick_glides_on_until_a_finger_catches_it()
    {
        var view = View("View", 500, 500, 500, 50000);
        var taps = 0;
        Button("Row", 0, 0, 500, 50000, () => taps++, view.Content);

        Finger.Drag(new(250, 100), new(250, 400), 0.1);
        var released = view.ContentPosition.Y;
        Assert.InRange(released, 300, 350);
        Time.Scale = 0;
        Loop.Advance(0.5);
        Assert.InRange(view.ContentPosition.Y, released + 200, 5000);

        Finger.Press(new Vector2(250));
        var caught = view.ContentPosition.Y;
        Loop.Advance(0.5);
        Assert.Equal(caught, view.ContentPosition.Y);
        Assert.Equal(0, taps);
    }

    [Theory]
    [InlineData(100, 30, true)]
    [InlineData(100, 100, true)]      // at exactly 45 degrees it stays inside
    [InlineData(30, 100, false)]
    public void A_drag_goes_to_the_view_that_scrolls_its_way(float x, float y, bool inner)
    {
        var outside = View("Outer", 500, 500, 500, 2000);
        var inside = View("Inner", 500, 300, 2000, 300, outside.Content);
        (inside.Horizontal, inside.Vertical, inside.Inertia, outside.Inertia) = (true, false, false, false);
        inside.Object.Rect!.AnchorMin = inside.Object.Rect.AnchorMax = Vector2.One;
        inside.Object.Rect.Pivot = Vector2.One;
        Loop.Step(0.1);

        Finger.Drag(new(300, 300), new(300 - x, 300 + y), 0.1);
        Finger.Release();

        Assert.Equal(inner, inside.ContentPosition.X < 0);
        Assert.Equal(!inner, outside.ContentPosition.Y > 0);
    }

    [Fact]
    public void A_long_text_scrolls_with_its_caret()
    {
        var field = Box("Field", 0, 0, 500, 300);
        var view = View("Lines", 500, 300, 500, 300, field);
        var column = view.Content.Add<Column>();
        column.FitsContent = true;
        var label = Open("Text", view.Content).Add<Label>();
        (label.Wraps, label.VerticalAlign) = (true, VerticalAlign.Top);
        var input = field.Add<TextInput>();
        input.Multiline = true;
        input.Edit();
        input.Text = string.Join('\n', Enumerable.Range(1, 40));
        Loop.Step(0.1);
        Assert.True(view.IsAtBottom);
        Assert.True(view.Content.Rect!.Height > 1000);
        Input.Strike(Key.Home);
        Loop.Step(0.1);
        Assert.Equal(1, view.Position01.Y, 0.01);
    }
}
