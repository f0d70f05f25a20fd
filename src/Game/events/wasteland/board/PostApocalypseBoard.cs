using static Game.PostApocalypseDefine;

namespace Game;

/// <summary>
/// Draws the ground of a stage, all tiles from one list, the farther ones first. Water lies deep, ways are trodden and the
/// ruler's tiles scratched, so that nobody has to tell them by their colours.
/// </summary>
public class PostApocalypseBoard : Visual
{
    const float Reach = 4;
    const int Variants = 3;

    /// <summary>The look that is white.</summary>
    public const int Snow = 1;

    /// <summary>How many tiles the land goes on beyond the edge.</summary>
    public const int Margin = 4;

    static readonly Color Earth = Color.Parse("#A98A63"), Scratches = Color.Black.WithAlpha(0.28f);

    /// <summary>What grows or lies on a kind of ground.</summary>
    static readonly Dictionary<int, (string Name, Color Color)> _marks = new()
    {
        [PostApocalypseMapData.Grass] = ("Waste_Tuft", Color.Black.WithAlpha(0.2f)),
        [PostApocalypseMapData.Half] = ("Waste_Tuft", Color.Black.WithAlpha(0.18f)),
        [PostApocalypseMapData.Sand] = ("Waste_Pebbles", Color.Black.WithAlpha(0.16f)),
        [PostApocalypseMapData.Water] = ("Waste_Ripple", Color.White.WithAlpha(0.7f)),
    };

    readonly Dictionary<int, Sprite[]> _marksOf = [];
    Sprite _tileSprite = null!, _water = null!, _scratch = null!;
    (int X, int Y, int Ground, PostApocalypseTile? Tile)[] _rows = [];

    /// <summary>Kept here: the ground is drawn once more when the game begins again, and its services are gone.</summary>
    int _look;

    static PostApocalypseFieldManager Field => Services.postApocalypseField;

    protected override void OnCreate()
    {
        (Order, _look) = (-32000, Field.ColorType);
        _tileSprite = Pictures.Load<Sprite>("Waste_Tile")!;
        _water = Pictures.Load<Sprite>("Waste_Water")!;
        _scratch = Pictures.Load<Sprite>("Waste_Scratch")!;
        foreach (var (kind, mark) in _marks) _marksOf[kind] = Load(mark.Name);
        var places = from x in Enumerable.Range(-Margin, POSTAPOCALYPSE_FIELD_WIDTH + 2 * Margin)
                     from y in Enumerable.Range(-Margin, POSTAPOCALYPSE_FIELD_HEIGHT + 2 * Margin)
                     let tile = Field.GetTile((x, y))
                     select (x, y, tile?.ColorIndex ?? Field.GetGroundBeyond(x, y), tile);
        // Each tile lies a little over the one behind it.
        _rows = [.. places.OrderBy(place => 2 * place.y + (place.x & 1))];
    }

    static Sprite[] Load(string name) => [.. Enumerable.Range(0, Variants).Select(i => Pictures.Load<Sprite>($"{name}_{i}")!)];

    protected override void Draw(QuadList quads)
    {
        var (palette, isSnow) = (PaletteOf(_look), _look == Snow);
        foreach (var (x, y, ground, tile) in _rows)
        {
            var middle = PostApocalypseFieldManager.GetTilePosition(x, y);
            if (!quads.Sees(new(middle.X - Reach, middle.Y - Reach, middle.X + Reach, middle.Y + Reach))) continue;
            var (color, variant) = (tile?.Color ?? palette[ground], Turn(x * 5 + y * 3, Variants));
            var (isRuled, isDark) = (tile is { IsRuled: true }, tile is { IsVisibleTile: false });
            // A way of ice between fields of snow would look like water.
            if (isSnow && !isRuled && !isDark && ground == PostApocalypseMapData.Sand) color = Color.Lerp(color, Earth, 0.6f);
            // The palettes are dark. A little light goes over them, never quite the same.
            var light = 0.08f + 0.05f * Turn(x * 7 + y * 13, 5);
            if (ground == PostApocalypseMapData.Water) Put(quads, _water, middle, color);
            else Put(quads, _tileSprite, middle, Color.Lerp(color, Color.White, light * 0.5f));
            if (isDark) continue;
            if (isRuled) Put(quads, _scratch, middle, Scratches);
            else if (_marksOf.TryGetValue(ground, out var marks)) Put(quads, marks[variant], middle, _marks[ground].Color);
        }
    }

    /// <summary>The remainder, beyond the edge too.</summary>
    static int Turn(int number, int count) => (number % count + count) % count;

    static void Put(QuadList quads, Sprite sprite, Vector2 middle, Color color)
    {
        var place = sprite.Bounds;
        quads.Add(sprite, new Box(middle + place.Min, middle + place.Max), color);
    }
}
