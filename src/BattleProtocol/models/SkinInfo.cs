using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>How a creature looks, as the battle server tells it. The numbers mean what they mean in the player's own record.</summary>
[MessagePackObject]
public class SkinInfo
{
    [Key(0)] public int PatternNum { get; set; }
    [Key(1)] public int Skin_0 { get; set; }
    [Key(2)] public int Skin_1 { get; set; }
    [Key(3)] public int Skin_2 { get; set; }
    [Key(4)] public int BodyColorNum { get; set; }
    [Key(5)] public int BellyColorNum { get; set; }
    [Key(6)] public int PatternColorNum { get; set; }

    public string ToBase64() => NumberList.Write(PatternNum, Skin_0, Skin_1, Skin_2, BodyColorNum, BellyColorNum, PatternColorNum);

    public static SkinInfo FromBase64(string base64)
    {
        var numbers = NumberList.Read(base64, 7);
        return new()
        {
            PatternNum = numbers[0], Skin_0 = numbers[1], Skin_1 = numbers[2], Skin_2 = numbers[3],
            BodyColorNum = numbers[4], BellyColorNum = numbers[5], PatternColorNum = numbers[6],
        };
    }
}
