using System.Runtime.InteropServices;

namespace Engine;

public enum Align { Left, Center, Right }

public enum VerticalAlign { Top, Middle, Bottom }

/// <summary>Text on a canvas or in the world, with colour, size and picture tags.</summary>
public sealed class Label : Visual, ILayoutSize, ITouchable
{
    /// <summary>No text is smaller than this, shrinking included.</summary>
    const float Smallest = 26;

    /// <summary>Of more lines, nobody minds a short last one.</summary>
    const int MostBalanced = 6;

    readonly List<Piece> _pieces = [];
    TextLayout? _layout, _unlimited;
    Look _look;
    Vector2 _arrangedFor;
    float _arrangedSize;

    public string Text { get; set => Change(ref field, value ?? ""); } = "";

    public Color Color { get; set; } = Color.White;

    /// <summary>Height of the letters' line; with <see cref="Fits"/> the largest one allowed.</summary>
    public float Size { get; set => Change(ref field, value); } = 42;

    /// <summary>The smallest size to which <see cref="Fits"/> may go. Left at 0, it is the smallest that anybody has to read.</summary>
    public float MinSize { get; set => Change(ref field, value); }

    /// <summary>Shrinks until the text fits its box. A single line that is still too long then ends in "…".</summary>
    public bool Fits { get; set => Change(ref field, value); } = true;

    public int Weight { get; set => Change(ref field, value); } = 800;

    public bool Wraps { get; set => Change(ref field, value); }

    public float LineHeight { get; set => Change(ref field, value); } = 1.3f;

    public Align Align { get; set => Change(ref field, value); } = Align.Center;

    public VerticalAlign VerticalAlign { get; set; } = VerticalAlign.Middle;

    /// <summary>The characters run from right to left, in the order in which they are stored.</summary>
    public bool RightToLeft { get; set => Change(ref field, value); }

    /// <summary>Shows what somebody has typed: tags as they are, and every script in its own direction.</summary>
    public bool IsPlain { get; set => Change(ref field, value); }

    public Color OutlineColor { get; set; } = Color.Parse("#42281F");

    public float OutlineWidth { get; set; }

    /// <summary>A copy of the text below it, moved by this much.</summary>
    public Vector2 ShadowOffset { get; set; }

    public Color ShadowColor { get; set; } = Color.Clear;

    /// <summary>Upper left, upper right, lower right, lower left; all zero means none.</summary>
    public Color[]? CornerColors { get; set; }

    public bool TakesTouches { get; set; }

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        _layout = _unlimited = null;
        Object?.Rect?.ContentChanged();
    }

    /// <summary>The size at which the text is drawn now.</summary>
    public float ActualSize
    {
        get
        {
            Arrange();
            return _arrangedSize;
        }
    }

    /// <summary>Even at its smallest size the text has no room: it ends in "…", or runs out of its box.</summary>
    public bool IsCut
    {
        get
        {
            var (height, box) = (Arrange().Height, Room);
            if (!Fits || box.X <= 0) return false;
            return Wraps ? box.Y > 0 && height > box.Y + 2 : Unlimited.Width * _arrangedSize / Size > box.X + 1;
        }
    }

    public int LineCount => Arrange().LineWidths.Count;

    /// <summary>The width that it would take without any limit, at its full size.</summary>
    public float PreferredWidth => Unlimited.Width;

    /// <summary>The height that it takes at its full size and present width.</summary>
    public float PreferredHeight => Wraps && Room.X > 0 ? Build(Size, Room.X, false).Height : Unlimited.Height;

    TextLayout Unlimited => _unlimited ??= Build(Size, null, false);

    Vector2 Room => Object.Rect?.Size ?? Vector2.Zero;

    TextLayout Build(float size, float? width, bool cuts) => Build(Text, size, width, cuts);

    TextLayout Build(string text, float size, float? width, bool cuts)
    {
        // Broken as it is stored, a foreign sentence would begin in its last line.
        var isForeign = RightToLeft && width != null && !Backwards.HasArabic(text);
        if (isForeign) text = Backwards.Store(text);
        var order = RightToLeft && !isForeign ? TextLayout.Order.RightToLeft
            : IsPlain ? TextLayout.Order.Typed
            : Texts.IsArabic ? TextLayout.Order.LeftToRight
            : TextLayout.Order.Natural;
        var runs = IsPlain ? [new TextRun { Text = text, FontSize = size, FontWeight = Weight }] : RichText.Read(text, size, Weight);
        return new TextLayout(runs, LineHeight, order, width, cuts);
    }

    /// <summary>The width that another text would take in this label.</summary>
    internal float WidthOf(string text) => Build(text, Size, null, false).Width;

    /// <summary>The upper end of a caret in front of this character, in the label's own space.</summary>
    internal Vector2 CaretAt(int character)
    {
        var layout = Arrange();
        var (corner, indent) = Placement();
        if (layout.LineWidths.Count == 0) return corner + new Vector2(indent(0), VerticalAlign == VerticalAlign.Middle ? Size * LineHeight / 2 : 0);
        var (line, x) = layout.CaretAt(character);
        return corner + new Vector2(indent(line) + x, -line * layout.Height / layout.LineWidths.Count);
    }

    /// <summary>Breaks and shapes the text for the box as it is now.</summary>
    internal TextLayout Arrange()
    {
        var box = Room;
        if (_layout != null && box == _arrangedFor) return _layout;
        _arrangedFor = box;
        _arrangedSize = Size;
        if (box.X <= 0) return _layout = Unlimited;
        return _layout = Wraps ? Balance(ArrangeLines(box)) : ArrangeLine(box);
    }

    TextLayout ArrangeLine(Vector2 box)
    {
        var whole = Unlimited;
        if (!Fits || whole.Width <= box.X) return whole;
        var least = IsNumber ? 1 : MinSize > 0 ? MinSize : Math.Min(Smallest, Size);
        _arrangedSize = Math.Max(least, Size * box.X / whole.Width);
        var shrunk = Build(_arrangedSize, null, false);
        return shrunk.Width <= box.X + 1 ? shrunk : Build(_arrangedSize, box.X, cuts: true);
    }

    /// <summary>Cut off, it would be another one.</summary>
    bool IsNumber => Text.Length > 0 && Text.All(letter => char.IsAsciiDigit(letter) || letter is ',' or '.');

    TextLayout ArrangeLines(Vector2 box)
    {
        bool Fitting(TextLayout layout) => layout.Height <= box.Y + 1 && layout.Width <= box.X + 1;

        if (!Fits) return Build(Size, box.X, false);
        var least = MinSize > 0 ? MinSize : Math.Min(Smallest, Size);
        // A hair less, or rounding breaks the word after all.
        _arrangedSize = WidestWord(box.X) is var widest && widest > box.X ? Math.Max(least, Size * 0.99f * box.X / widest) : Size;
        var full = Build(_arrangedSize, box.X, false);
        if (box.Y <= 0 || Fitting(full)) return full;
        var (low, high) = (least, _arrangedSize);
        var best = Build(low, box.X, false);
        _arrangedSize = low;
        while (high - low > 1)
        {
            var middle = (low + high) / 2;
            var tried = Build(middle, box.X, false);
            if (Fitting(tried)) (low, best, _arrangedSize) = (middle, tried, middle);
            else high = middle;
        }
        return best;
    }

    /// <summary>Centred lines are of about one length, so that none holds only the last word. What somebody types stays where it is.</summary>
    TextLayout Balance(TextLayout filled)
    {
        var lines = filled.LineWidths.Count;
        if (Align != Align.Center || IsPlain || lines is < 2 or > MostBalanced) return filled;
        var scale = _arrangedSize / Size;
        var (low, high, best) = (WidestWord(filled.LineWidths.Sum() / lines / scale) * scale, filled.LineWidths.Max(), filled);
        while (high - low > _arrangedSize / 2)
        {
            var middle = (low + high) / 2;
            var tried = Build(_arrangedSize, middle, false);
            if (tried.LineWidths.Count == lines && (filled.BreaksWords || !tried.BreaksWords)) (high, best) = (middle, tried);
            else low = middle;
        }
        return best;
    }

    /// <summary>
    /// The width of the longest word at full size, when it is wider than the room: it would be broken in its middle.
    /// Scripts without spaces may break anywhere.
    /// </summary>
    float WidestWord(float room)
    {
        var widest = room;
        var text = IsPlain || !Text.Contains('<') ? Text : Texts.WithoutTags(Text.Replace("<br>", " "));
        foreach (var word in text.Replace("-", "- ").Split(' ', '\n'))
            if (word.Length * Size > room && word.All(letter => letter is < '\u0E00' or >= '\uAC00' and <= '\uD7A3'))
                widest = Math.Max(widest, Build(word, Size, null, false).Width);
        return widest;
    }

    /// <summary>Where the text block lies in the label's own space: its upper left corner, y up, and how far each line starts to the right.</summary>
    internal (Vector2 Corner, Func<int, float> Indent) Placement()
    {
        var layout = Arrange();
        var box = Room;
        var pivot = Object.Rect?.Pivot ?? new Vector2(0.5f);
        var (left, top) = (-pivot.X * box.X, (1 - pivot.Y) * box.Y);
        var y = VerticalAlign switch
        {
            VerticalAlign.Top => top,
            VerticalAlign.Bottom => top - box.Y + layout.Height,
            _ => top - (box.Y - layout.Height) / 2,
        };
        var align = RightToLeft && Align == Align.Left ? Align.Right : Align;
        return (new(left, y), line => (box.X - layout.LineWidths.ElementAtOrDefault(line)) * align switch
        {
            Align.Left => 0,
            Align.Right => 1,
            _ => 0.5f,
        });
    }

    /// <summary>The lower right corner of the first character, in the label's own space.</summary>
    public Vector2 FirstCorner => Corner(g => g[0]);

    public Vector2 LastCorner => Corner(g => g[^1]);

    /// <summary>Of the highest character that is shown.</summary>
    public float GreatestHeight
    {
        get
        {
            var heights = Arrange().Glyphs.Select(g => (GlyphTexture.Get(g.Face, g.Id, 0)?.Place.Size.Y ?? 0) * g.Size);
            return heights.DefaultIfEmpty().Max();
        }
    }

    Vector2 Corner(Func<List<Glyph>, Glyph> choose)
    {
        var glyphs = Arrange().Glyphs;
        if (glyphs.Count == 0) return Vector2.Zero;
        var glyph = choose(glyphs);
        var (corner, indent) = Placement();
        return corner + new Vector2(indent(glyph.Line) + glyph.Point.X + glyph.Advance, -glyph.Point.Y);
    }

    protected internal override void Draw(QuadList quads)
    {
        if (!MayShow(quads)) return;
        var look = new Look(Arrange(), Room, Object.Rect?.Pivot ?? default, Color, OutlineColor, OutlineWidth, ShadowColor, ShadowOffset, Align,
            VerticalAlign, CornerColors, Texts.HasDenseScript);
        if (look != _look)
        {
            _look = look;
            _pieces.Clear();
            Compose(look.Layout);
        }
        foreach (ref readonly var piece in CollectionsMarshal.AsSpan(_pieces))
            quads.Add(piece.Texture, piece.Place, Box.Unit, piece.Colors, piece.IsFlat);
    }

    /// <summary>Text far outside the view is not even shaped. One that neither wraps nor shrinks can reach out of its box.</summary>
    bool MayShow(QuadList quads) => Object.Rect is not { } rect || !Fits && !Wraps
        || quads.Sees(new Box(rect.Min - new Vector2(Size), rect.Max + new Vector2(Size)));

    /// <summary>All that decides what is drawn. While it stays the same, the pieces stay too.</summary>
    readonly record struct Look(TextLayout Layout, Vector2 Room, Vector2 Pivot, Color Color, Color OutlineColor, float OutlineWidth,
        Color ShadowColor, Vector2 ShadowOffset, Align Align, VerticalAlign VerticalAlign, Color[]? Corners, bool HasDenseScript);

    readonly record struct Piece(Texture Texture, Box Place, Corners Colors, bool IsFlat);

    void Compose(TextLayout layout)
    {
        if (layout.Glyphs.Count == 0) return;
        var (corner, indent) = Placement();
        var width = OutlineWidth * (_look.HasDenseScript ? 0.67f : 1) * ActualSize / Size;
        if (ShadowColor.A > 0) Layer(ShadowOffset, width, _ => ShadowColor);
        if (width > 0) Layer(Vector2.Zero, width, _ => OutlineColor.WithAlpha(OutlineColor.A * Color.A));
        var own = CornerColors is [var a, var b, var c, var d] && a.A + b.A + c.A + d.A > 0
            ? new Corners(d * Color, a * Color, b * Color, c * Color) : (Corners)Color;
        Layer(Vector2.Zero, 0, g => g.Tint is { } tint ? tint with { A = tint.A * Color.A } : own, pictures: true);

        void Layer(Vector2 shift, float outline, Func<Glyph, Corners> colors, bool pictures = false)
        {
            foreach (var glyph in layout.Glyphs)
            {
                var pen = corner + shift + new Vector2(indent(glyph.Line) + glyph.Point.X, -glyph.Point.Y);
                if (glyph.Picture != null)
                {
                    if (pictures) AddPicture(glyph, pen);
                    continue;
                }
                if (GlyphTexture.Get(glyph.Face, glyph.Id, outline / glyph.Size) is not { } texture || texture.IsPicture && !pictures) continue;
                var place = texture.Place;
                _pieces.Add(new(texture, new Box(pen + place.Min * glyph.Size, pen + place.Max * glyph.Size),
                    texture.IsPicture ? new Color(1, 1, 1, Color.A) : colors(glyph), !texture.IsPicture));
            }
        }
    }

    /// <summary>A little larger than the letters, standing on their line.</summary>
    void AddPicture(Glyph glyph, Vector2 pen)
    {
        if (Assets.Sprite(glyph.Picture!) is not { } sprite) return;
        var scale = glyph.Size / Math.Max(sprite.Size.X, sprite.Size.Y);
        var size = sprite.Size * scale;
        var low = pen + new Vector2((glyph.Advance - size.X) / 2, -glyph.Size * 0.14f);
        _pieces.Add(new(sprite, new Box(low, low + size), new Color(1, 1, 1, Color.A), false));
    }
}
