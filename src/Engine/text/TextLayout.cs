using System.Text;
using SkiaSharp;
using Topten.RichTextKit;
using Topten.RichTextKit.Utils;

namespace Engine;

/// <summary>One drawn character, or a picture in the line. Its point lies on the base line, y down from the first line's top.</summary>
readonly record struct Glyph(int Line, SKTypeface Face, ushort Id, float Size, Vector2 Point, float Advance, Color? Tint, string? Picture);

/// <summary>A text broken into lines and shaped, in the unit of the text size.</summary>
sealed class TextLayout
{
    internal enum Order
    {
        /// <summary>A sentence from left to right, with each script in its own direction.</summary>
        Natural,

        /// <summary>The sentence too runs as its first letter does.</summary>
        Typed,

        /// <summary>As it is stored, whatever the script.</summary>
        LeftToRight, RightToLeft,
    }

    /// <summary>Marks that keep the stored order of what stands between them.</summary>
    const string LeftToRight = "\u202D", RightToLeft = "\u202E", Closing = "\u202C";

    /// <summary>
    /// Where the base line lies below the top of a line, as a part of the text size. The same for all scripts, so that lines stay
    /// even.
    /// </summary>
    const float Ascent = 1.011f, Natural = 1.364f;

    readonly TextBlock _block;

    internal TextLayout(List<TextRun> runs, float lineHeight, Order order, float? width, bool cuts)
    {
        var texts = runs.ConvertAll(run => Ordered(run.Text, order));
        if (width is { } room && !cuts && texts.Exists(text => HasWords(text, order))) texts = BreakBetweenWords(Fill(runs, texts, order), texts, room);
        _block = Fill(runs, texts, order);
        (_block.MaxWidth, _block.MaxLines, _block.EllipsisEnabled) = (width, cuts ? 1 : null, cuts);
        Place(runs, lineHeight);
    }

    internal List<Glyph> Glyphs { get; } = [];

    internal List<float> LineWidths { get; } = [];

    internal float Width => LineWidths.Count == 0 ? 0 : LineWidths.Max();

    internal float Height { get; private set; }

    /// <summary>Some word is longer than a line.</summary>
    internal bool BreaksWords { get; private set; }

    /// <summary>In which line a caret in front of this character stands, and how far from its start.</summary>
    /// <remarks>No caret stands among the parts of one character.</remarks>
    internal (int Line, float X) CaretAt(int character)
    {
        var caret = _block.GetCaretInfo(new CaretPosition(_block.CaretIndicies.LastOrDefault(place => place <= character)));
        return caret.IsNone ? (0, 0) : (caret.LineIndex, caret.CaretXCoord);
    }

    static TextBlock Fill(List<TextRun> runs, List<string> texts, Order order)
    {
        var block = new TextBlock
        {
            FontMapper = Fonts.Mapper,
            BaseDirection = order switch
            {
                Order.Typed => TextDirection.Auto,
                Order.RightToLeft => TextDirection.RTL,
                _ => TextDirection.LTR,
            },
            Alignment = TextAlignment.Left,
        };
        // Given as a string, rare Chinese letters would become others.
        foreach (var (run, text) in runs.Zip(texts)) block.AddText(new Slice<int>([.. text.EnumerateRunes().Select(letter => letter.Value)]), run);
        return block;
    }

    /// <summary>
    /// By the general rules a line may end after any letter of these scripts, but readers expect whole words. Players' own Japanese
    /// stays as they have typed it.
    /// </summary>
    static bool HasWords(string text, Order order) =>
        text.AsSpan().ContainsAnyInRange('\uAC00', '\uD7A3') || order == Order.Natural && text.AsSpan().ContainsAnyInRange('\u3041', '\u30FF');

    /// <summary>Ends lines between words. The long line tells how far each of them reaches.</summary>
    List<string> BreakBetweenWords(TextBlock line, List<string> texts, float room)
    {
        var all = string.Concat(texts);
        // Carets are known once there are lines.
        _ = line.Lines;
        float At(int character) => line.GetCaretInfo(new CaretPosition(character)).CaretXCoord;
        var (start, word, ends) = (0f, 0, new List<int>());
        var first = word;
        for (var i = 1; i <= all.Length; i++)
        {
            if (i < all.Length && all[i] != '\n' && !WordStarts.At(all, i)) continue;
            var end = At(all[i - 1] == ' ' ? i - 1 : i);
            if (end - start > room && word > first)
            {
                ends.Add(word);
                (start, first) = (At(word), word);
            }
            for (; end - start > room; start += room) BreaksWords = true;
            word = i;
            if (i < all.Length && all[i] == '\n') (start, first, word) = (0, i + 1, i + 1);
        }
        var from = 0;
        return texts.ConvertAll(text =>
        {
            var (broken, begin) = (new StringBuilder(text), from);
            from += text.Length;
            foreach (var end in ends.Where(end => end > begin && end <= from).Reverse())
                if (text[end - begin - 1] == ' ') broken[end - begin - 1] = '\n';
                else broken.Insert(end - begin, '\n');
            return broken.ToString();
        });
    }

    // An order that is forced ends with its paragraph, so every line asks for it again.
    static string Ordered(string text, Order order)
    {
        if (order is Order.Natural or Order.Typed) return text;
        var mark = order == Order.RightToLeft ? RightToLeft : LeftToRight;
        return string.Join('\n', text.Replace(Backwards.Stored, "").Split('\n').Select(line => mark + line + Closing));
    }

    void Place(List<TextRun> runs, float lineHeight)
    {
        var usual = runs.Count == 0 ? 0 : runs.Max(r => r.FontSize);
        foreach (var line in _block.Lines)
        {
            var size = line.Runs.Count == 0 ? usual : line.Runs.Max(r => r.Style.FontSize);
            var height = size * lineHeight;
            var baseLine = Height + (height - size * Natural) / 2 + size * Ascent;
            foreach (var run in line.Runs)
                if (run.RunKind != FontRunKind.TrailingWhitespace || run.Style is TextRun { Picture: not null })
                    Place(run, baseLine - line.YCoord - line.BaseLine);
            LineWidths.Add(line.Width);
            Height += height;
        }
    }

    void Place(FontRun run, float down)
    {
        var style = run.Style as TextRun;
        for (var i = 0; i < run.Glyphs.Length; i++)
        {
            // The "…" at a cut names some other character as its own.
            if (run.RunKind != FontRunKind.Ellipsis && run.CodePoints[run.Clusters[i] - run.Start] is >= 0x202A and <= 0x202E or '\n') continue;
            var at = run.GlyphPositions[i];
            var end = i + 1 < run.Glyphs.Length ? run.GlyphPositions[i + 1].X : run.XCoord + run.Width;
            Glyphs.Add(new Glyph(LineWidths.Count, run.Typeface, run.Glyphs[i], run.Style.FontSize,
                new(at.X, at.Y + down), end - at.X, style?.Tint, style?.Picture));
        }
    }
}
