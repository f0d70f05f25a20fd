namespace Engine.Tests;

[PlainNumbers]
public class LayoutTests : UiTest
{
    /// <summary>A text that wraps: 20 units to the letter, 50 to the line.</summary>
    sealed class Letters : Component, ILayoutSize
    {
        public int Count;
        public float PreferredWidth => Count * 20;
        public float PreferredHeight => MathF.Ceiling(PreferredWidth / Object.Rect!.Width) * 50;
    }

    [Theory]
    [InlineData(0, 0, 1, 1, 0, 0, "110 220 980 960")]           // stretched, with 10 and 20 to each side
    [InlineData(0.5f, 0.5f, 0.5f, 0.5f, 0, 0, "610 720 -20 -40")]
    [InlineData(1, 1, 1, 1, 50, -30, "1160 1190 -20 -40")]
    public void Anchors_hold_a_rectangle_in_the_one_around_it(float left, float low, float right, float high, float x, float y, string expected)
    {
        var outer = Box("Outer", 100, 200, 1000, 1000);
        var rect = new SceneObject("Inner", outer).Add<Rect>();
        (rect.AnchorMin, rect.AnchorMax) = (new(left, low), new(right, high));
        (rect.AnchoredPosition, rect.SizeDelta) = (new(x, y), new(-20, -40));

        Assert.Equal(expected, On(rect.Object));
    }

    [Fact]
    public void What_a_canvas_enlarges_stays_at_its_edges()
    {
        var corner = new SceneObject("Corner", Screen).Add<Rect>();
        (corner.AnchorMin, corner.AnchorMax, corner.Pivot) = (Vector2.One, Vector2.One, Vector2.One);
        (corner.AnchoredPosition, corner.SizeDelta) = (new(-10, -20), new(100, 50));
        Screen.Get<Canvas>()!.Zoom = 2;
        Assert.Equal(new Vector3(Engine.Screen.Width - 20, Engine.Screen.Height - 40, 0), corner.Object.ToWorld(new Vector3(corner.Max, 0)));
        Assert.Equal(new Vector3(Engine.Screen.Width - 220, Engine.Screen.Height - 140, 0), corner.Object.ToWorld(new Vector3(corner.Min, 0)));
    }

    [Fact]
    public void A_stretched_rectangle_follows_every_change_around_it()
    {
        var outer = Box("Outer", 0, 0, 100, 100);
        var rect = new SceneObject("Inner", outer).Add<Rect>();
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        Assert.Equal("0 0 100 100", On(rect.Object));

        outer.Rect!.Size = new(300, 200);
        outer.Position = new(40, 50, 0);
        Assert.Equal("40 50 300 200", On(rect.Object));

        var elsewhere = Box("Elsewhere", 500, 500, 50, 50);
        rect.Object.SetParent(elsewhere, keepWorld: false);
        Assert.Equal("500 500 50 50", On(rect.Object));
    }

    [Fact]
    public void A_hidden_popup_has_its_heights_in_the_call_that_rebuilds_it()
    {
        var panel = Box("Panel", 0, 0, 400, 1);
        panel.Active = false;
        panel.Rect!.Pivot = new(0, 1);
        var column = panel.Add<Column>();
        (column.FitsContent, column.Spacing, column.Padding) = (true, 10, new(20));
        var text = Open("Text", panel);
        text.Add<Letters>().Count = 36;
        var row = Open("Row", panel);
        row.Add<Row>().Align = Place.Right;
        Box("Icon", 0, 0, 60, 80, row);
        Box("Badge", 7, 7, 500, 500, row).Add<LayoutItem>().Free = true;
        Box("Gone", 0, 0, 60, 800, row).Active = false;

        panel.Rect.Rebuild();

        // 720 units of text make two lines in 360.
        Assert.Equal("400 x 230", $"{panel.Rect.Width} x {panel.Rect.Height}");
        Assert.Equal("20 -120 360 100", On(text));
        Assert.Equal("20 -210 360 80", On(row));
        Assert.Equal("320 -210 60 80", On(row.Child("Icon")!));
        Assert.Equal("27 -203 500 500", On(row.Child("Badge")!));
    }

    [Fact]
    public void Shares_take_the_room_that_is_left_and_texts_give_way_when_there_is_none()
    {
        var row = Box("Row", 0, 0, 500, 100);
        row.Add<Row>().Spacing = -10;
        var icon = Box("Icon", 0, 0, 110, 100, row);
        var text = Open("Text", row);
        text.Add<Letters>().Count = 5;
        var bar = Open("Bar", row);
        bar.Rect!.AnchorMax = new(1, 0);
        bar.Rect.Height = 40;

        Loop.Step(0.1);
        Assert.Equal("190 60 310 40", On(bar));

        text.Get<Letters>()!.Count = 50;
        text.Rect!.ContentChanged();
        Loop.Step(0.1);
        Assert.Equal("100 0 410 100", On(text));

        // A length that the game gives counts.
        text.Rect.Width = 50;
        Loop.Step(0.1);
        Assert.Equal("140 60 360 40", On(bar));
        Assert.Equal("0 0 110 100", On(icon));
    }

    [Fact]
    public void A_grid_breaks_its_lines_at_the_width_it_has()
    {
        var grid = Box("Grid", 0, 1000, 329, 0);
        grid.Rect!.Pivot = new(0, 1);
        var cells = grid.Add<Grid>();
        (cells.Cell, cells.Spacing, cells.FitsContent) = (new(100, 50), 15, true);
        for (var i = 0; i < 5; i++) Box($"{i}", 0, 0, 1, 1, grid);
        Loop.Step(0.1);
        Assert.Equal("0 820 100 50", On(grid.Child("4")!));
        Assert.Equal(180, grid.Rect.Height);

        grid.Rect.Width = 345;
        grid.Child("0")!.Active = false;
        Loop.Step(0.1);
        Assert.Equal("0 885 100 50", On(grid.Child("4")!));
        Assert.Equal("230 950 100 50", On(grid.Child("3")!));
    }

    [Fact]
    public void Tabs_are_placed_when_first_shown_and_then_keep_their_places()
    {
        var tabs = Box("Tabs", 0, 0, 400, 100);
        tabs.Add<Row>().Once = true;
        var first = Box("First", 0, 0, 200, 100, tabs);
        var second = Box("Second", 0, 0, 200, 100, tabs);
        Loop.Step(0.1);

        tabs.Rect!.Rebuild();
        first.SetAsLastSibling();
        Loop.Step(0.1);
        Assert.Equal("200 0 200 100", On(second));
        first.SetParent(Screen);
        tabs.Rect!.Rebuild();
        Assert.Equal("0 0 200 100", On(first));
        Assert.Equal("200 0 200 100", On(second));
    }

    [Fact]
    public void Text_keeps_to_its_edge_when_its_box_grows()
    {
        var label = Box("Name", 500, 100, 600, 100).Add<Label>();
        (label.Text, label.Align, label.Object.Rect!.Pivot) = ("Rex", Align.Left, new Vector2(0.5f));
        float Left()
        {
            Loop.Step(0);
            return Drawing.Quads[0].A.Screen.X - label.Object.ToWorld(new(label.Object.Rect!.Min, 0)).X;
        }
        var before = Left();
        label.Object.Rect.SizeDelta = new Vector2(300, 100);
        Assert.Equal(before, Left(), 1);
    }
}
