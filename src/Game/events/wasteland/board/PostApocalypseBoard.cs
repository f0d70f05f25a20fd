using static Game.PostApocalypseDefine;

namespace Game;

/// <summary>Draws the ground of a stage, all tiles from one list, the farther ones first.</summary>
public class PostApocalypseBoard : Visual
{
    const float Margin = 4;
    const int Marks = 3;

    /// <summary>What grows or lies on a kind of ground: grass, pebbles, ripples.</summary>
    static readonly Dictionary<int, (string Name, Color Color)> _marks = new()
    {
        [PostApocalypseMapData.Grass] = ("Waste_Tuft", Color.Black.WithAlpha(0.2f)), [PostApocalypseMapData.Half] = ("Waste_Tuft", Color.Black.WithAlpha(0.18f)),
        [PostApocalypseMapData.Sand] = ("Waste_Pebbles", Color.Black.WithAlpha(0.16f)), [PostApocalypseMapData.Water] = ("Waste_Ripple", Color.White.WithAlpha(0.7f)),
    };

    readonly Dictionary<int, Sprite[]> _marksOf = [];
    Sprite _tile = null!;
    PostApocalypseTile[] _rows = [];

    protected override void OnCreate()
    {
        Order = -32000;
        _tile = Pictures.Load<Sprite>("Waste_Tile")!;
        foreach (var (kind, mark) in _marks) _marksOf[kind] = [.. Enumerable.Range(0, Marks).Select(i => Pictures.Load<Sprite>($"{mark.Name}_{i}")!)];
        // Each tile lies a little over the one behind it.
        _rows = [.. Services.postApocalypseField.Tiles.OrderBy(tile => 2 * tile.Pos.Y + (tile.Pos.X & 1))];
    }

    protected override void Draw(QuadList quads)
    {
        foreach (var tile in _rows)
        {
            var middle = PostApocalypseFieldManager.GetTilePosition(tile.Pos.X, tile.Pos.Y);
            if (!quads.Sees(new(middle.X - Margin, middle.Y - Margin, middle.X + Margin, middle.Y + Margin))) continue;
            // The palettes are dark. A little light goes over them, never quite the same.
            var light = 0.08f + 0.05f * ((tile.Pos.X * 7 + tile.Pos.Y * 13) % 5);
            Put(quads, _tile, middle, Color.Lerp(tile.Color, Color.White, light * 0.5f));
            if (_marksOf.TryGetValue(tile.ColorIndex, out var marks)) Put(quads, marks[(tile.Pos.X * 5 + tile.Pos.Y * 3) % Marks], middle, _marks[tile.ColorIndex].Color);
        }
    }

    static void Put(QuadList quads, Sprite sprite, Vector2 middle, Color color)
    {
        var place = sprite.Bounds;
        quads.Add(sprite, new Box(middle + place.Min, middle + place.Max), color);
    }
}
