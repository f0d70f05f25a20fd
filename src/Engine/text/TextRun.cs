using Topten.RichTextKit;

namespace Engine;

/// <summary>A stretch of text with one look, or a picture that stands in the line like a letter.</summary>
sealed class TextRun : Style
{
    /// <summary>As wide as the text is high, so a picture finds its room in the line.</summary>
    internal const string PictureRoom = "\u2003";

    public string Text { get; init; } = "";

    /// <summary>None: the label's own colour.</summary>
    public Color? Tint { get; init; }

    public string? Picture { get; init; }
}
