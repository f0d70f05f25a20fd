namespace Game.Tests;

public class ConfigManagerTests : LoopTest
{
    [Fact]
    public void Each_switch_is_read_as_what_it_is()
    {
        var config = new ConfigManager();
        Assert.True(config.Read("""
            {"configs":[{"key":"tries","value":3},{"key":"tries","value":5},{"key":"rate","value":2.5},{"key":"word","value":"3"},{"key":"none","value":null}]}
            """));
        Assert.Equal((5, 2.5f, "3", false),
            (config.GetConfig<int>("tries"), config.GetConfig<float>("rate"), config.GetConfig<string>("word"), config.GetConfig<bool>("none")));
        Assert.Equal(0, config.GetConfig<int>("word"));
    }

    [Theory]
    [InlineData("<html>", 0)]
    [InlineData("[]", 0)]
    [InlineData("{}", 0)]
    [InlineData("""{"configs":[{"key":"tries","value":3},{"key":"food","value":99999999999}]}""", 3)]
    [InlineData("""{"configs":[{"key":"tries","value":3},7]}""", 3)]
    public void What_stands_before_a_fault_counts(string reply, int tries)
    {
        var config = new ConfigManager();
        Assert.False(config.Read(reply));
        Assert.Equal(tries, config.GetConfig<int>("tries"));
        Errors.Clear();
    }
}
