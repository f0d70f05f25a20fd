using Game;
using Newtonsoft.Json;

namespace Data.Tests;

public class DataRepositoryTests
{
    static Dictionary<string, StaticData> Sheets(params (string Name, int Version)[] versions)
    {
        var sheets = DataRepository.SheetNames.ToDictionary(name => name, name => new StaticData { Key = name, RawData = "{}" });
        foreach (var (name, version) in versions) sheets[name] = new() { Key = name, Version = version, RawData = "{}" };
        return sheets;
    }

    [Fact]
    public void A_complete_reply_is_applied_and_summed_up()
    {
        var sheets = Sheets(("shop", 3), ("lost_mutation", 5), ("extra", int.MaxValue));
        sheets["constants"].RawData = """{ "rvmeatlimit": 7, "unknown": 1, "HomeSkinData": { "12": "foodspot" } }""";
        var data = new DataRepository();
        DataRepository.Use(data);

        Assert.True(data.Apply(JsonConvert.SerializeObject(sheets)));

        Assert.True(DataRepository.End());
        Assert.Equal(unchecked(int.MaxValue + 8), data.CheckSum);
        Assert.Equal(7, data.ConstantsData.RVMeatLimit);
        Assert.Equal(3, data.ConstantsData.RVPheromoneLimit);
        Assert.Equal(HomeSkinType.foodspot, data.ConstantsData.HomeSkinData[12]);
        Assert.Equal(4, data.ConstantsData.GetHomeSkinSetRequireCount(87));
    }

    [Fact]
    public void One_missing_sheet_fails_the_load()
    {
        var sheets = Sheets(("shop", 3));
        sheets.Remove("lost_mutation");
        var data = new DataRepository();
        DataRepository.Use(data);

        Assert.False(data.Apply(sheets));

        Assert.False(DataRepository.End());
        Assert.True(DataRepository.IsLoaded);
        Assert.Null(data.ShopData);
        Assert.Equal(0, data.CheckSum);
    }

    [Fact]
    public void The_event_sheet_alone_is_taken_only_when_it_is_there()
    {
        DataRepository.Use(new());
        Assert.False(DataRepository.Parse("{}"));
        Assert.True(DataRepository.Parse("""{ "EventData": "{ \"BestHunterData\": { \"HuntingScore\": 4 } }" }"""));
        Assert.Equal(4, DataRepository.Event.BestHunterData.HuntingScore);
    }
}
