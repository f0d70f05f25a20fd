using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>A tribe's emblem: six numbers that each pick a picture or a colour.</summary>
[MessagePackObject]
public class TribeSymbol
{
    [Key(0)] public int Flag { get; set; }
    [Key(1)] public int FlagColor { get; set; }
    [Key(2)] public int Pattern { get; set; }
    [Key(3)] public int PatternColor { get; set; }
    [Key(4)] public int Mark { get; set; }
    [Key(5)] public int MarkColor { get; set; }

    public string ToBase64() => NumberList.Write(Flag, FlagColor, Pattern, PatternColor, Mark, MarkColor);

    public static TribeSymbol FromBase64(string base64)
    {
        var numbers = NumberList.Read(base64, 6);
        return new()
        {
            Flag = numbers[0], FlagColor = numbers[1], Pattern = numbers[2], PatternColor = numbers[3], Mark = numbers[4], MarkColor = numbers[5],
        };
    }
}
