using SkiaSharp;

namespace Engine.Tests;

public class DrawingTests : LoopTest
{
    const string Square = "<svg xmlns='http://www.w3.org/2000/svg' width='100' height='100'><rect width='100' height='100' fill='#ff0000'/></svg>";

    readonly Sprite _square = new("Square", Square);

    SpriteView Show(string name, Vector3 position, int layer = 0, int order = 0, SceneObject? parent = null)
    {
        var view = new SceneObject(name, parent) { LocalPosition = position }.Add<SpriteView>();
        (view.Sprite, view.SortingLayer, view.Order) = (_square, layer, order);
        return view;
    }

    static Camera Look(Vector3 from)
    {
        var camera = new SceneObject("Camera") { Position = from }.Add<Camera>();
        return camera;
    }

    static string Drawn()
    {
        Loop.Step(0);
        var names = new List<string>();
        foreach (var quad in Drawing.Quads) names.Add(quad.Source!.Name);
        return string.Join(' ', names);
    }

    [Fact]
    public void Layer_order_and_distance_decide_what_covers_what()
    {
        Look(new(0, 0, -20));
        Show("building", Vector3.Zero, 1, -57_577);
        Show("tile", Vector3.Zero, 0, -32_000);
        Show("near", new(0, -1, 0), 1);
        Show("high", new(0, 1, 0), 1);
        Show("far", new(0, 0, 3), 1);

        // A rig's parts stay together, though its neighbour's orders lie between theirs.
        foreach (var rig in new[] { "a", "b" })
        {
            var group = new SceneObject(rig) { Position = new(rig == "a" ? 1 : 0, -2, 0) }.Add<SortGroup>();
            group.SortingLayer = 1;
            Show(rig + 2, Vector3.Zero, 0, 2, group.Object);
            Show(rig + 1, Vector3.Zero, 0, 1, group.Object);
        }

        Assert.Equal("tile building far high near a1 a2 b1 b2", Drawn());
    }

    [Fact]
    public void Far_places_look_like_near_ones()
    {
        var camera = Look(new(0, 0, -12));
        var view = Show("thing", new(0.3f, 0.2f, 0));
        Loop.Step(0);
        var near = Drawing.Quads[0].A.Screen;

        camera.Object.Position += new Vector3(10_000, 0, 0);
        view.Object.Position += new Vector3(10_000, 0, 0);
        Loop.Step(0);

        Assert.Equal(near.X, Drawing.Quads[0].A.Screen.X, 0.2f);
        Assert.Equal(near.Y, Drawing.Quads[0].A.Screen.Y, 0.01f);
    }

    [Fact]
    public void A_ground_that_goes_on_behind_the_camera_is_as_sharp_as_its_nearest_part_needs()
    {
        Look(new(0, 2, 0));
        var ground = Show("ground", Vector3.Zero).Object;
        (ground.Angles, ground.LocalScale) = (new(90, 0, 0), new(100));

        Loop.Step(0);

        // Where the view's lower edge meets the ground, two below the camera, the view is four high.
        Assert.Equal(Screen.Height / 4, Drawing.Quads[0].Scale, 1f);
    }

    [Fact]
    public void Pixels_and_places_in_the_world_lead_to_each_other()
    {
        var camera = Look(new(3, 5, -14));
        camera.Object.Angles = new(20, 10, 0);
        var ground = new SceneObject("Ground") { Angles = new(35, 0, 0) };
        var place = ground.ToWorld(new(2, 1, 0));

        var pixel = camera.WorldToScreen(place);

        var up = Vector3.Transform(Vector3.UnitZ, ground.Rotation);
        Assert.True(Vector3.Distance(place, camera.ScreenToPlane(pixel, ground.Position, up)) < 0.001f);
        Assert.True(Vector3.Distance(place, camera.ScreenToDepth(pixel, camera.WorldToView(place).Z)) < 0.001f);
        Assert.True(camera.WorldToView(camera.Object.Position - Vector3.Transform(Vector3.UnitZ, camera.Object.Rotation)).Z < 0);
    }

    [Fact]
    public void A_board_shows_what_its_tiles_have_become()
    {
        Look(new(0, 0, -20));
        var board = new SceneObject("Board").Add<BoardView>().Object;
        var a = Show("a", new(-1, 0, 0), parent: board);
        var b = Show("b", new(1, 0, 0), parent: board);
        var unit = Show("unit", new(0, 0, 0), order: 1);
        Assert.Equal("a b unit", Drawn());

        a.Order = 2;
        b.Object.Active = false;
        Show("c", new(0, 1, 0), parent: a.Object);
        Assert.Equal("c unit a", Drawn());

        a.Color = new(0, 1, 0);
        a.Object.LocalPosition = new(-2, 0, 0);
        Loop.Step(0);
        Assert.Equal(new Color(0, 1, 0), Drawing.Quads[2].A.Color);
        Assert.Equal(Camera.Main!.WorldToScreen(new(-2.5f, -0.5f, 0)).X, Drawing.Quads[2].A.Screen.X, 0.01f);

        b.Object.Active = true;
        unit.Object.Destroy();
        a.Object.Destroy();
        Loop.Step(0);
        Assert.Equal("b", Drawn());
    }

    [Fact]
    public void A_picture_shows_tints_masks_greys_and_what_a_second_camera_sees()
    {
        Look(new(0, 0, -20)).Layers = 1;
        var mask = new SceneObject("Mask") { Position = new(-3, 0, 0) }.Add<Mask>();
        mask.Sprite = new Sprite("Half", "<svg xmlns='http://www.w3.org/2000/svg' width='100' height='100'><rect width='50' height='100'/></svg>");
        Show("masked", Vector3.Zero, parent: mask.Object);
        Show("grey", new(0, 0, 0)).Saturation = 0;
        Show("tinted", new(3, 0, 0)).Color = new(0.5f, 1, 1);

        var portrait = new Picture(64, 64);
        var close = Look(new(0, 100, -2));
        (close.Target, close.Layers, close.Background) = (portrait, 2, new(0, 0, 1));
        Show("portrait", new(0, 100, 0)).Object.Layer = 1;
        var frame = new SceneObject("Frame", new SceneObject("Canvas").Add<Canvas>().Object).Add<Image>();
        frame.Picture = portrait;
        frame.Object.Add<Rect>().AnchoredPosition = new(0, 1000);

        var file = Path.Combine(DataFolder, "picture.png");
        Loop.Step(0);
        Drawing.SavePicture(file);
        using var picture = SKBitmap.Decode(file);

        string At(Vector2 screen) => picture.GetPixel((int)screen.X, (int)(Screen.Height - screen.Y)).ToString();
        var eye = Camera.Main!;
        Assert.Equal("#ffff0000", At(eye.WorldToScreen(new(-3.2f, 0, 0))));
        Assert.Equal("#00000000", At(eye.WorldToScreen(new(-2.8f, 0, 0))));
        Assert.Equal("#ff4c4c4c", At(eye.WorldToScreen(new(0, 0, 0))));
        Assert.Equal("#ff800000", At(eye.WorldToScreen(new(3, 0, 0))));
        Assert.Equal("#ffff0000", At(Screen.Size / 2 + new Vector2(0, 1000)));
        Assert.Equal("#ff0000ff", At(Screen.Size / 2 + new Vector2(45, 1045)));
    }

    [Fact]
    public void Two_pictures_become_one()
    {
        const string Dot =
            "<svg xmlns='http://www.w3.org/2000/svg' width='20' height='120'><rect width='20' height='60' fill='#0000ff'/><rect y='60' width='20' height='60' fill='#0000ff' opacity='0.05'/></svg>";
        var both = _square.With(new Sprite("Dot", Dot));
        using var pixels = SKBitmap.FromImage(both.ReadPixels());
        Assert.Equal(new Vector2(100, 120), both.Size);
        Assert.Equal([SKColors.Blue, SKColors.Blue, SKColors.Red, SKColors.Red, SKColors.Empty],
            new[] { (50, 5), (50, 55), (50, 65), (5, 55), (5, 5) }.Select(at => pixels.GetPixel(at.Item1, at.Item2)));
    }
}
