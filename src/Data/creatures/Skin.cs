using System.Globalization;
using System.Text;
using Newtonsoft.Json;

namespace Game;

/// <summary>How a creature looks. 0 is the plain look of each part.</summary>
public class Skin
{
    const int SkinPartCount = 33;

    public int PatternNum { get; set; }

    // Body, head and legs.
    public int Skin_0 { get; set; }
    public int Skin_1 { get; set; }
    public int Skin_2 { get; set; }

    // Places in Define.ZorvikColors.
    public int BodyColorNum { get; set; }
    public int BellyColorNum { get; set; }
    public int PatternColorNum { get; set; }

    /// <summary>The skin parts in their order.</summary>
    [JsonIgnore]
    public int[] Parts => [Skin_0, Skin_1, Skin_2];

    public bool IsSkinMutation() => Skin_0 + Skin_1 + Skin_2 > 0;

    public bool IsBodyMutation() => BodyColorNum + BellyColorNum > 0;

    public bool IsPatternMutation() => PatternNum > 0;

    public bool IsMutation() => IsSkinMutation() || IsBodyMutation() || IsPatternMutation();

    /// <summary>How many parts differ from the plain look. A pattern and its colour are one part.</summary>
    public int GetMutationScore() =>
        new[] { BodyColorNum, BellyColorNum, PatternNum, Skin_0, Skin_1, Skin_2 }.Count(part => part > 0);

    /// <summary>The form in which looks travel over the tribe map and in requests.</summary>
    public string ToBase64() => Convert.ToBase64String(Encoding.UTF8.GetBytes(string.Create(CultureInfo.InvariantCulture,
        $"{PatternNum},{Skin_0},{Skin_1},{Skin_2},{BodyColorNum},{BellyColorNum},{PatternColorNum}")));

    public static Skin FromBase64ToSkin(string text)
    {
        var parts = Encoding.UTF8.GetString(Convert.FromBase64String(text)).Split(',');
        if (parts.Length != 7) throw new ArgumentException("Base64 string is invalid.");
        var numbers = Array.ConvertAll(parts, part => int.Parse(part, CultureInfo.InvariantCulture));
        return new()
        {
            PatternNum = numbers[0],
            Skin_0 = numbers[1],
            Skin_1 = numbers[2],
            Skin_2 = numbers[3],
            BodyColorNum = numbers[4],
            BellyColorNum = numbers[5],
            PatternColorNum = numbers[6],
        };
    }

    public static Skin GetRandomSkin()
    {
        var random = Random.Shared;
        return new()
        {
            BodyColorNum = random.Next(Define.ZorvikColors.Count),
            BellyColorNum = random.Next(Define.ZorvikColors.Count),
            PatternColorNum = random.Next(Define.ZorvikColors.Count),
            PatternNum = random.Next(Define.CollectionPatternTier.Count),
            Skin_0 = random.Next(SkinPartCount) + 1,
            Skin_1 = random.Next(SkinPartCount) + 1,
            Skin_2 = random.Next(SkinPartCount) + 1,
        };
    }
}
