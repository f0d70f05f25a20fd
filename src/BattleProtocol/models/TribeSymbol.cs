namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>A tribe's emblem: six numbers that each pick a picture or a colour.</summary>
public class TribeSymbol
{
    public int Flag { get; set; }
    public int FlagColor { get; set; }
    public int Pattern { get; set; }
    public int PatternColor { get; set; }
    public int Mark { get; set; }
    public int MarkColor { get; set; }
}
