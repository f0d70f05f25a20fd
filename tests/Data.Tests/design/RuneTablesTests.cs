using Game;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Data.Tests;

public class RuneTablesTests
{
    readonly List<string> _told = [];
    readonly RuneTables _tables;

    public RuneTablesTests()
    {
        _tables = new() { Complain = _told.Add };
        Assert.Equal("v7", _tables.ReadBase("Version,,v7\nid,key,grade,type,pair\n5,fang,Rare,Passive,\"6,7\"\n,,,,\n6,scale,Shiny,Active,\n"));
    }

    [Fact]
    public void Rows_belong_to_the_rune_above_them()
    {
        _tables.ReadPassive("h\nh\n5,0,Hp,Percentage,0.05,Damage,Constant,3\n,1,Hp,Percentage,0.06,,,\n6,0,Speed,Constant,2\n5,3,Speed,Constant,9\n");

        var (fang, scale) = (_tables.Runes[5], _tables.Runes[6]);
        Assert.Equal([6, 7], fang.Pair);
        Assert.Equal([(RuneBuffType.Hp, 0.05f), (RuneBuffType.Damage, 3f)], fang.Passive[0]!.Select(effect => (effect.PassiveType, effect.Value)));
        Assert.Equal(0.06f, Assert.Single(fang.Passive[1]!).Value);
        Assert.Null(fang.Passive[2]);
        // A rune is begun only once: its later rows go to whoever stands above.
        Assert.Null(fang.Passive[3]);
        Assert.Equal(9, Assert.Single(scale.Passive[3]!).Value);
    }

    [Fact]
    public void Cells_that_mean_nothing_are_told_and_passed_over()
    {
        _tables.ReadBuff("h\nh\n5,0,Duration,soon,Hp,Percentage,0.05\n");

        Assert.Null(Assert.Single(_tables.Runes[5].Buff[0]!).EndConditionValue);
        Assert.Equal(["Can't parse Shiny to TEnum", "Can't parse soon to float"], _told);
    }
}
