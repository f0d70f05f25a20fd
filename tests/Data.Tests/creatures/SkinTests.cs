using System.Text;
using Game;

namespace Data.Tests;

public class SkinTests
{
    [Fact]
    public void Looks_travel_as_text()
    {
        var text = new Skin
        {
            PatternNum = 1, Skin_0 = 2, Skin_1 = 3, Skin_2 = 4, BodyColorNum = 5, BellyColorNum = 6, PatternColorNum = 7,
        }.ToBase64();
        Assert.Equal("1,2,3,4,5,6,7", Encoding.UTF8.GetString(Convert.FromBase64String(text)));
        Assert.Equal(text, Skin.FromBase64ToSkin(text).ToBase64());

        var cut = Convert.ToBase64String("1,2,3"u8);
        Assert.Equal("Base64 string is invalid.", Assert.Throws<ArgumentException>(() => Skin.FromBase64ToSkin(cut)).Message);
    }

    [Fact]
    public void The_colour_of_a_pattern_is_no_mutation_by_itself()
    {
        var skin = new Skin { PatternColorNum = 9 };
        Assert.Equal((0, false), (skin.GetMutationScore(), skin.IsMutation()));
        skin.PatternNum = 1;
        skin.Skin_2 = 1;
        Assert.Equal((2, true), (skin.GetMutationScore(), skin.IsMutation()));
    }
}
