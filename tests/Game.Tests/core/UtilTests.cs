using System.IO.Compression;
using System.Text;

namespace Game.Tests;

[PlainNumbers]
public class UtilTests
{
    [Theory]
    [InlineData(59, "00:00:59", "59s")]
    [InlineData(60, "00:01:00", "01m\n00s")]
    [InlineData(86_399, "23:59:59", "23h\n59m")]
    [InlineData(90_061, "01:01:01:01", "01d\n01h\n01m")]
    public void Timers_count_down_to_the_second(int seconds, string clock, string slot) =>
        Assert.Equal((clock, slot), (Util.ToTimerTextFormat(seconds), Util.ToTimerTextFormat_SlotType(seconds)));

    [Theory]
    [InlineData(1023, "1023 byte")]
    [InlineData(1024, "1.0 KB")]
    [InlineData(1_048_576, "1.0 MB")]
    public void Sizes_have_units(long size, string text) => Assert.Equal(text, Util.ToSizeString(size));

    [Theory]
    [InlineData("2024-12-30T00:00:00Z", "202501", "2025-01-06")]   // a Monday waits for the next one
    [InlineData("2021-01-01T12:00:00Z", "202053", "2021-01-04")]
    [InlineData("2021-01-03T23:59:00Z", "202053", "2021-01-04")]
    public void A_week_begins_on_Monday(string now, string week, string monday)
    {
        using var clock = new TestClock();
        clock.Set(now);
        Assert.Equal((week, DateTimeOffset.Parse(monday + "Z")), (Util.GetISODate_UTC(), Util.GetNextMondayUTC()));
    }

    [Theory]
    [InlineData("#f00", "FF0000FF")]
    [InlineData("#f008", "FF000088")]
    [InlineData("#12345678", "12345678")]
    [InlineData("teal", "008080FF")]
    [InlineData("#12", "FFFFFFFF")]
    [InlineData("12345678", "FFFFFFFF")]
    public void Colours_are_read_as_on_web_pages(string code, string colour) => Assert.Equal(colour, Util.HtmlToColor(code).ToHexString());

    [Fact]
    public void Zipped_text_is_taken_whole_or_not_at_all()
    {
        var text = string.Join(',', Enumerable.Range(0, 5000).Select(i => i * 7919 % 1000)) + "é";
        var zipped = new MemoryStream();
        using (var zip = new GZipStream(zipped, CompressionLevel.Fastest)) zip.Write(Encoding.UTF8.GetBytes(text));
        var bytes = zipped.ToArray();
        Assert.Equal(text, Util.GzipParse(bytes));
        foreach (var length in new[] { bytes.Length - 8, bytes.Length / 2, 5 })
            Assert.Throws<InvalidDataException>(() => Util.GzipParse(bytes[..length]));
    }

    [Fact]
    public void Eggs_of_one_kind_are_one_present()
    {
        List<Item> items =
        [
            new EggItem(Define.EggType.COLOR) { Amount = 2 }, new(Define.ItemType.Food, 5),
            new EggItem(Define.EggType.COLOR) { Amount = 3 }, new EggItem(Define.EggType.SKIN), new(Define.ItemType.Food, 5),
        ];
        Assert.Equal([5, 5, 1, 5], Util.MergeItems(items).Select(item => item.Amount));
        Assert.Equal(2, items[0].Amount);
    }

    [Fact]
    public void Chance_keeps_to_its_limits()
    {
        Assert.Equal(Enumerable.Range(0, 20), Util.Shuffle(Enumerable.Range(0, 20).ToList()).Order());
        Assert.Equal(3, Util.GetRandomNumber([0, 1, 2, 4, 9], 5));
        Assert.All(Enumerable.Range(0, 500), _ => Assert.InRange(Util.DistributionRandom(50, 10, 1), 40, 60));
    }

    [Fact]
    public void A_copy_keeps_the_kinds_of_items()
    {
        var copy = Util.DeepCopy<Item[]>([new EggItem(Define.EggType.BEST_HP, 2), new Item(Define.ItemType.Food, 5)]);
        Assert.Equal((Define.EggType.BEST_HP, typeof(Item)), (((EggItem)copy[0]).EggType, copy[1].GetType()));
    }
}
