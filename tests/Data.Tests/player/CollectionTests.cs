using System.Collections;
using Game;
using Newtonsoft.Json;

namespace Data.Tests;

public class CollectionTests
{
    [Fact]
    public void The_book_remembers_looks_beyond_its_bits()
    {
        var book = new Collection();
        Assert.Equal((1, 2), (book.Count(CollectionType.BodyColor), book.TotalCount()));
        Assert.False(book.HasCollection(CollectionType.Pattern, 300));

        book.AddCollection(CollectionType.Pattern, 127);
        book.AddCollection(CollectionType.Pattern, 128);
        book.AddCollection((CollectionType)7, 5);

        book = Json.Read<Collection>(JsonConvert.SerializeObject(book))!;
        Assert.True(book.HasCollection(CollectionType.Pattern, 127) && book.HasCollection(CollectionType.Pattern, 128));
        Assert.False(book.HasCollection(CollectionType.Pattern, 126) || book.HasCollection((CollectionType)7, 5));
        Assert.Equal((2, 4), (book.Count(CollectionType.Pattern), book.TotalCount()));
    }

    [Theory]
    [InlineData(9, """{"Bytes":"AQE=","Length":9}""")]
    [InlineData(0, """{"Bytes":"AA==","Length":0}""")]
    public void Bits_are_written_lowest_first(int length, string json)
    {
        var bits = new BitArray(length);
        if (length > 0) bits[0] = bits[8] = true;
        Assert.Equal(json, JsonConvert.SerializeObject(bits, new BitArrayConverter()));
        Assert.Equal(bits, JsonConvert.DeserializeObject<BitArray>(json, new BitArrayConverter()));
    }
}
