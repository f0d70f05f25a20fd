namespace Engine.Tests;

public class ListTests : UiTest
{
    readonly List<int> _filled = [];
    readonly RecyclingList _list;

    /// <summary>Five rows of 100 in view, with 10 between them.</summary>
    public ListTests()
    {
        WriteAsset("templates/Line.xml", """<Image height="50" with="Button"/>""");
        WriteAsset("templates/Other.xml", """<Image height="50"/>""");
        _list = Box("List", 0, 0, 400, 540).Add<RecyclingList>();
        (_list.Row, _list.RowHeight, _list.Spacing) = ("Line", 100, 10);
        _list.Fill += (index, _) => _filled.Add(index);
    }

    SceneObject Content => _list.View.Content;

    string Filled()
    {
        var text = string.Join(' ', _filled);
        _filled.Clear();
        return text;
    }

    [Fact]
    public void Rows_exist_only_around_the_view_and_follow_the_content()
    {
        _list.Object.Active = false;
        _list.Init(1000);
        Assert.Equal("0 1 2 3 4 5", Filled());
        Assert.Equal("0 1 2 3 4 5", string.Join(' ', Content.Children.Select(c => c.Name)));

        _list.Object.Active = true;
        var mark = new SceneObject("Mark", Content);
        var (third, fifth) = (Content.Child("3"), Content.Child("5"));
        _list.ContentPosition = new(0, 440);
        Loop.Step(0.1);

        Assert.Equal("6 7 8 9", Filled());
        Assert.Equal("3 4 5 6 7 8 9 Mark", string.Join(' ', Content.Children.Select(c => c.Name)));
        Assert.Equal((third, fifth, mark), (Content.Child("3"), Content.Child("5"), Content.Child(7)));
        Assert.Equal("0 440 400 100", On(Content.Child("4")!));
        Assert.Equal(109990, Content.Rect!.Height);
    }

    [Fact]
    public void A_click_in_a_row_may_shorten_its_own_list()
    {
        _list.Init(100);
        _list.ScrollTo(99);
        Loop.Step(0.1);
        var mark = new SceneObject("Mark", Content);
        var row = Content.Child("97")!;
        var wasAlive = false;
        row.Get<Button>()!.Clicked += () =>
        {
            _filled.Clear();
            _list.Refresh(50);
            wasAlive = row.IsAlive;
        };

        Finger.Tap(row);

        Assert.Equal("44 45 46 47 48 49", Filled());
        Assert.Equal(50 * 110 - 10 - 540, _list.ContentPosition.Y);
        Assert.True(wasAlive && mark.IsAlive && mark.SiblingIndex == Content.ChildCount - 1);
    }

    [Fact]
    public void A_refresh_asked_for_while_filling_runs_once_afterwards()
    {
        _list.Fill += (index, _) =>
        {
            if (index == 1) _list.Refresh(3);
        };
        _list.Refresh(4);
        Assert.Equal("0 1 2 3 0 1 2", Filled());
    }

    [Fact]
    public void Recycled_rows_come_back_to_their_index_and_start_afresh()
    {
        _list.Init(100);
        _list.ScrollTo(20);
        var rows = _list.LiveRows.Select(r => r.Object).ToList();
        rows[2].LocalScale = new(2);
        var tween = rows[2].MoveLocalX(50, 10);

        _list.RecycleAll();
        Assert.All(_list.LiveRows, row => Assert.False(row.IsActive));
        Assert.False(tween.IsPlaying);
        Loop.Step(0.1);
        _list.Refresh(100);

        Assert.Equal(rows, _list.LiveRows.Select(r => r.Object));
        Assert.Equal(2200, _list.ContentPosition.Y);
        Assert.Equal(Vector3.One, rows[2].LocalScale);

        _list.Row = "Other";
        _list.Refresh(2);
        Loop.Step(0.1);
        Assert.Equal([0, 1], _list.LiveRows.Select(r => r.Index));
        Assert.All(rows, row => Assert.False(row.IsAlive));
        Assert.Null(_list.LiveRows[0].Object.Get<Button>());
    }

    [Fact]
    public void A_drag_goes_on_when_the_row_under_the_finger_is_gone()
    {
        _list.Init(1000);
        _list.View.Inertia = false;
        var ended = false;
        _list.View.DragEnded += () => ended = true;
        var row = Content.Child("3")!;

        Finger.Press(row);
        Finger.Move(new(200, 400));
        _list.Row = "Other";
        _list.Refresh(1000);
        Finger.Move(new(200, 2400));
        Finger.Release();

        Assert.True(ended);
        Assert.Equal(2240, _list.ContentPosition.Y);
    }

    [Fact]
    public void Rows_of_many_heights_and_cells_in_lines_find_their_places()
    {
        _list.HeightOf = index => 50 + 100 * (index % 2);
        _list.Init(1000);
        Assert.Equal("0 1 2 3 4 5 6", Filled());
        _list.ScrollTo(500);
        Assert.Equal("499 500 501 502 503 504 505 506", string.Join(' ', _list.LiveRows.Select(r => r.Index)));
        Assert.Equal(new Vector2(400, 150), Content.Child("501")!.Rect!.Size);

        (_list.HeightOf, _list.CellWidth) = (null, 120);
        _list.Init(10);
        Loop.Step(0.1);
        Assert.Equal("270 330 120 100", On(Content.Child("5")!));
        Assert.Equal("10 110 120 100", On(Content.Child("9")!));
    }

    [Fact]
    public void A_list_may_run_to_the_side()
    {
        (_list.View.Horizontal, _list.View.Vertical, _list.CellWidth) = (true, false, 180);
        _list.Init(100);
        Loop.Step(0.1);
        Assert.Equal("110 85 100 180", On(Content.Child("3")!));

        _list.ScrollTo(99);
        Assert.Equal("300 85 100 180", On(Content.Child("99")!));
    }
}
