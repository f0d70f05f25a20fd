namespace Game;

/// <summary>A tribe's emblem: three layers, each with a shape and a colour.</summary>
public class TribeSymbolData
{
    /// <summary>So many shapes there are to choose from.</summary>
    public const int Flags = 19, Patterns = 23, Marks = 41;

    public int Flag { get; set; }
    public int FlagColor { get; set; }
    public int Pattern { get; set; }
    public int PatternColor { get; set; }
    public int Mark { get; set; }
    public int MarkColor { get; set; }

    public void Clear() => Copy(new());

    public void Copy(TribeSymbolData other) =>
        (Flag, FlagColor, Pattern, PatternColor, Mark, MarkColor) =
        (other.Flag, other.FlagColor, other.Pattern, other.PatternColor, other.Mark, other.MarkColor);

    /// <summary>The form that the tribe map's server knows.</summary>
    public TribeSymbol ToTribeSymbol() => new()
    {
        Flag = Flag,
        FlagColor = FlagColor,
        Pattern = Pattern,
        PatternColor = PatternColor,
        Mark = Mark,
        MarkColor = MarkColor,
    };
}
