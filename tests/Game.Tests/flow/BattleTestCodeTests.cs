using System.Globalization;
using Engine;

namespace Game.Tests;

/// <summary>The numbers in use keep what players may expect of them.</summary>
public class BattleTestCodeTests : HomeTest
{
    const int Battles = 200;

    string _said = "";

    BattleTestCode Stage()
    {
        Log.Written += line => _said = line.Text;
        return Assets.Instantiate("BattleTest")!.Get<BattleTestCode>()!;
    }

    double Tries(Action battle) => Enumerable.Range(0, Battles).Average(_ =>
    {
        battle();
        return int.Parse(_said.Split(' ')[3], CultureInfo.InvariantCulture);
    });

    /// <summary>Raids until the boss falls, for fighters: two fifths of their level are blows, two fifths health.</summary>
    [Theory]
    [InlineData(0, "20:4 30:3 40:2 50:1")]
    [InlineData(1, "50:6 75:4 100:2 125:1")]
    [InlineData(2, "80:7 120:5 160:2")]
    [InlineData(3, "110:7 165:5 220:2")]
    [InlineData(4, "150:7 225:5 300:3")]
    public void Each_boss_falls_in_as_many_raids_as_promised(int map, string promise)
    {
        var stage = Stage();
        (stage.MapLevel, stage.IsUseCustom) = (map, true);
        foreach (var row in promise.Split(' ').Select(row => row.Split(':').Select(number => int.Parse(number, CultureInfo.InvariantCulture)).ToArray()))
        {
            (stage.UnitHP, stage.UnitDamage) = (row[0] * 2 / 5 * 10, row[0] * 2 / 5);
            Assert.InRange(Tries(stage.RaidSimulation), row[1] - 0.5, row[1] + 0.5);
        }
    }

    /// <summary>Groups that are half again as strong as the point.</summary>
    [Theory]
    [InlineData(0, 1.5, 2.5)]
    [InlineData(1, 3.5, 5)]
    [InlineData(2, 3.5, 5)]
    [InlineData(3, 3.5, 5)]
    [InlineData(4, 3.5, 5)]
    public void Loot_guards_fall_after_a_few_tries(int map, double fewest, double most)
    {
        var stage = Stage();
        (stage.MapLevel, stage.LootIndex) = (map, 1);
        Assert.InRange(Tries(stage.LootSimulation), fewest, most);
    }

    [Fact]
    public void A_battle_without_blows_ends_before_it_begins()
    {
        var stage = Stage();
        (stage.IsUseCustom, stage.UnitHP, stage.UnitDamage) = (true, 100, 0);
        stage.RaidSimulation();
        Assert.StartsWith("No battle", _said);
    }
}
