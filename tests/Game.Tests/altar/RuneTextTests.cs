using Engine;

namespace Game.Tests;

public class RuneTextTests : HomeTest
{
    static RuneData Rune(int id) => DataRepository.Instance.ConstantsData.RuneDatas[id];

    [Fact]
    public void Every_rune_says_all_its_numbers_at_every_tier()
    {
        foreach (var (id, rune) in DataRepository.Instance.ConstantsData.RuneDatas)
            foreach (var level in new[] { -3, 0, 5, 10, 15, 20, 29, 30 })
            {
                var text = TextUtils.DescribeRune(id, level);
                Assert.False(text == "" || text.Contains('@') || text.Contains("Missing"), $"{rune.NameKey} at {level}: {text}");
                Assert.DoesNotContain("Missing", Words($"{rune.NameKey}_short_info_{Math.Max(0, level) / 5}"));
            }
    }

    [Fact]
    public void Every_rune_has_its_picture() =>
        Assert.All(DataRepository.Instance.ConstantsData.RuneDatas.Keys, id => Assert.NotNull(Managers.Global.Resource.GetRuneSprite(id)));

    [Fact]
    public void Numbers_have_the_colour_of_what_they_do()
    {
        Assert.Equal([("10.0", Color.Parse("#FFDD1C")), ("10.0", Tones.GoodOnDark)], TextUtils.GetDynamicTextValueFromRuneData(3, 0));
        // Rounds are counted, whatever stood before them.
        Assert.Equal([true, true, false], TextUtils.GetDynamicTextValueFromRuneData(17, 0).Select(value => value.Text.Contains('.')));
        Assert.Empty(TextUtils.GetDynamicTextValueFromRuneData(99, 0));
    }

    [Fact]
    public void What_the_tables_lack_is_left_out_and_reported()
    {
        Rune(4).Passive[2] = null;
        Assert.Empty(TextUtils.GetDynamicTextValueFromRuneData(4, 2));
        Assert.NotEqual("", TextUtils.DescribeRune(4, 2));
        Errors.Clear();
    }
}
