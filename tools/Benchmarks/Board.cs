using Engine;

namespace Benchmarks;

/// <summary>The tribe map: 10,000 tiles, each with an outline, on a tilted plane.</summary>
static class Board
{
    const int Side = 100;

    static readonly Sprite Tile = Shape("#fff"), Far = Shape("#ddd"), Outline = Shape("none");

    static readonly Vector2[] Hexagon = [new(0, 0.57f), new(0.5f, 0.28f), new(0.5f, -0.28f), new(0, -0.57f), new(-0.5f, -0.28f), new(-0.5f, 0.28f)];

    static Sprite Shape(string fill) =>
        new("Tile", $"<svg xmlns='http://www.w3.org/2000/svg' width='100' height='114'><path d='M50 2 98 29 98 85 50 112 2 85 2 29Z' fill='{fill}' stroke='#333' stroke-width='4'/></svg>");

    internal static void Run()
    {
        Camera camera = null!;
        SceneObject map = null!;
        SpriteView[] tiles = [];
        Measure.Below("board: build 10,000 tiles with outlines", Measure.Time(() => (camera, map, tiles) = Build(), Loop.Reset), 1000);

        Loop.Step(0);
        Draw();
        Measure.Below("board: swap every sprite and draw", Measure.Time(() =>
        {
            foreach (var tile in tiles) tile.Sprite = tile.Sprite == Tile ? Far : Tile;
            Draw();
        }), 1000 / 60d);

        var middle = camera.WorldToScreen(map.ToWorld(new(Side / 2f, Side / 2f, 0)));
        Measure.Below("board: pick a tile among 10,000 polygons", Measure.Time(() => Picking.At(middle)), 1);
    }

    internal static (Camera, SceneObject, SpriteView[]) Build()
    {
        var camera = new SceneObject("Camera") { Position = new(Side / 2f, Side / 4f, -60) }.Add<Camera>();
        var map = new SceneObject("Map") { Angles = new(35, 0, 0) };
        map.Add<BoardView>();
        var tiles = new SpriteView[Side * Side];
        for (var i = 0; i < tiles.Length; i++)
        {
            var (x, y) = (i % Side, i / Side);
            var tile = new SceneObject("TribeTile", map) { LocalPosition = new(x + y % 2 / 2f, y * 0.86f, 0) };
            tile.Add<Collider>().Points = Hexagon;
            tiles[i] = Show(tile, Tile, 0);
            Show(new SceneObject("OutlineTile", tile) { LocalScale = new(1.15f) }, Outline, 1).Color = new(1, 0.5f, 0);
        }
        return (camera, map, tiles);
    }

    static SpriteView Show(SceneObject obj, Sprite sprite, int layer)
    {
        var view = obj.Add<SpriteView>();
        (view.Sprite, view.SortingLayer, view.Order) = (sprite, layer, -32_000);
        return view;
    }

    static void Draw()
    {
        Loop.Step(1 / 60d);
        _ = Drawing.Quads.Length;
    }
}
