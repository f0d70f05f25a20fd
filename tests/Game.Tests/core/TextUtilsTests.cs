using Engine;

namespace Game.Tests;

[PlainNumbers]
public class TextUtilsTests : LoopTest
{
    [Theory]
    [InlineData(999, "999", "999")]
    [InlineData(1250, "1K", "1.2K")]
    [InlineData(999_950, "999K", "1000K")]
    [InlineData(2_500_000, "2M", "2M")]
    [InlineData(1_000_000_000, "1B", "1B")]
    public void Large_numbers_are_short(long number, string whole, string close) =>
        Assert.Equal((whole, close), (TextUtils.FormatNumberWithUnits(number), TextUtils.FormatNumberWithUnits2(number)));

    [Theory]
    [InlineData(-1, "0d\u00A000:00:00", "00:00:00", "00:00:00", "-1s")]
    [InlineData(45, "0d\u00A000:00:45", "00:00:45", "00:00:45", "45s")]
    [InlineData(86_700, "1d\u00A000:05:00", "24:05:00", "1d\u00A000:05:00", "24h\u00A05min")]
    [InlineData(396_000, "4d\u00A014:00:00", "110:00:00", "4d\u00A014:00:00", "110h")]
    public void Each_countdown_has_its_form(int seconds, string days, string hours, string both, string words)
    {
        var left = TimeSpan.FromSeconds(seconds);
        Assert.Equal([days, hours, both, words],
        [
            TextUtils.GetRemainFormat(left), TextUtils.GetRemainHourFormat2(left), TextUtils.GetRemainHourFormat3(left),
            TextUtils.GetRemainFormatWord(left),
        ]);
    }

    [Fact]
    public void A_new_count_ends_the_old_one()
    {
        var label = new SceneObject("Count").Add<Label>();
        var old = TextUtils.UINumberTween(label, 0, 10, 1);
        Loop.Advance(0.5);
        Assert.Equal("5", label.Text);

        TextUtils.UINumberTween(label, -5, 3_000_000_000, 1, "%d Food", ts: true);
        Assert.Equal(("0 Food", false), (label.Text, old.IsPlaying));
        Loop.Advance(1.1);
        Assert.Equal("3,000,000,000 Food", label.Text);
    }

    [Theory]
    [InlineData("Rex", true)]
    [InlineData("Scunthorpe", true)]
    [InlineData("Grape-Ape", true)]
    [InlineData("Class_Pass", true)]
    [InlineData("Bull-sh_iT", false)]
    [InlineData("xX_Fu-ck_Xx", false)]
    [InlineData("HITLER", false)]
    public void Nobody_is_called_names(string name, bool allowed) => Assert.Equal(allowed, TextUtils.CheckBanWord(name));
}
