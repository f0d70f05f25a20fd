namespace Server.Tests;

[Collection(nameof(TimeManager))]
public class RuneTests
{
    readonly Workshop _home = new();

    User Player => _home.Player;

    int this[Define.ItemType type]
    {
        get => Player.GetItem(type);
        set => Player.Inventory[type] = value;
    }

    string Worth() => Records.Write(new { Player.Runes, Player.RuneSlots, Player.Inventory });

    [Fact]
    public void Slots_open_in_order_and_bring_tickets_once()
    {
        this[Define.ItemType.RuneSummonTicket] = 0;
        Player.Record.BestLevel = 69;
        Assert.NotNull(_home.Refuse("user/rune-slot-unlock", new { slot = 1 }));
        foreach (var slot in new[] { 0, 0, 1 }) _home.Do("user/rune-slot-unlock", new { slot });
        Assert.NotNull(_home.Refuse("user/rune-slot-unlock", new { slot = 2 }));
        Assert.All(Player.RuneSlots, set => Assert.Equal([0, 0, -1, -1, -1], set.Slots));
        Assert.Equal(10, this[Define.ItemType.RuneSummonTicket]);
    }

    [Theory]
    [InlineData(5, 0, 20, true)]
    [InlineData(0, 2, 20, false)]  // locked
    [InlineData(0, 0, 7, false)]   // not activated
    [InlineData(0, 0, 21, false)]  // never beside 20
    [InlineData(1, 0, 21, true)]   // but in another set
    [InlineData(0, 0, 20, false)]  // already there
    [InlineData(0, 1, 0, true)]
    public void A_set_takes_each_rune_once_and_no_pair(int preset, int slot, int id, bool isAllowed)
    {
        foreach (var set in Player.RuneSlots) set.Slots = [0, 0, -1, -1, -1];
        Player.RuneSlots[0].Slots[1] = 20;
        Player.Runes = new() { [20] = new(), [21] = new(), [7] = new() { Level = -1, Count = 1 } };
        Assert.Equal(isAllowed && preset < 5, _home.Refuse("user/rune-equip", new { preset, slot, id }) is null);
        if (isAllowed && preset < 5) Assert.Equal(id, Player.RuneSlots[preset].Slots[slot]);
    }

    [Fact]
    public void A_rune_costs_what_the_tables_say()
    {
        this[Define.ItemType.RunePowder] = 90 + 5;
        _home.Do("user/rune-create", new { id = 5, count = 3 });
        Assert.Equal((-1, 3, 5), (Player.Runes[5].Level, Player.Runes[5].Count, this[Define.ItemType.RunePowder]));

        foreach (var _ in "twice") _home.Do("user/rune-activate", new { id = 5 });
        foreach (var _ in "twice") _home.Do("user/rune-upgrade", new { id = 5, level = 0 });
        Assert.Equal((1, 1, 0), (Player.Runes[5].Level, Player.Runes[5].Count, this[Define.ItemType.RunePowder]));
        Assert.Equal("10500", _home.Refuse("user/rune-upgrade", new { id = 5, level = 1 }));

        Player.Runes[5] = new() { Level = 30, Count = 99 };
        this[Define.ItemType.RunePowder] = this[Define.ItemType.Heart] = 9999;
        _home.Do("user/rune-upgrade", new { id = 5, level = 30 });
        Assert.Equal((30, 99), (Player.Runes[5].Level, Player.Runes[5].Count));
    }

    [Fact]
    public void Locked_runes_are_never_ground()
    {
        this[Define.ItemType.RunePowder] = 0;
        Player.Runes = new() { [5] = new() { Count = 4 }, [4] = new() { Count = 2, IsLock = true }, [1] = new() { Level = -1, Count = 1 } };
        _home.Do("user/rune-grind", new { id = 5, count = 3 });
        Assert.Equal(3 * 8, this[Define.ItemType.RunePowder]);
        Assert.NotNull(_home.Refuse("user/rune-grind", new { id = 4, count = 1 }));
        foreach (var _ in "twice") _home.Do("user/rune-grinds", new { ids = new[] { 5, 5, 4, 1, 77 } });
        Assert.Equal(4 * 8 + 2500, this[Define.ItemType.RunePowder]);
        Assert.Equal([(5, 0), (4, 2), (1, 0)], Player.Runes.Select(rune => (rune.Key, rune.Value.Count)));
    }

    [Theory]
    [InlineData("user/rune-create")]
    [InlineData("user/rune-grind")]
    [InlineData("user/rune-gacha")]
    [InlineData("user/heart-create")]
    [InlineData("user/heart-change")]
    public void No_count_makes_something_out_of_nothing(string path)
    {
        foreach (var type in Enum.GetValues<Define.ItemType>()) this[type] = 50;
        Player.Runes[5] = new() { Count = 50 };
        var before = Worth();
        foreach (var count in new[] { -1, 0, 101, 143_165_577, int.MaxValue })
        {
            _home.Try(path, new { id = 5, grade = 4, count });
            Assert.Equal(before, Worth());
        }
    }

    [Fact]
    public void Hearts_buy_a_rune_of_the_grade()
    {
        (this[Define.ItemType.HeartShard], this[Define.ItemType.Heart]) = (185, 0);
        _home.Do("user/heart-create", new { count = 6 });
        _home.Do("user/heart-change", new { grade = 4, count = 1 });
        Assert.Equal(RuneGrade.Legendary, Runes.GradeOf(Assert.Single(Player.Runes).Key));
        Assert.Equal((5, 1), (this[Define.ItemType.HeartShard], this[Define.ItemType.Heart]));
    }

    [Fact]
    public void A_hundred_thousand_calls_keep_the_odds_that_the_altar_shows()
    {
        var drawn = new int[5];
        for (var call = 0; call < 1000; call++)
        {
            this[Define.ItemType.RuneSummonTicket] = 100;
            foreach (var id in _home.Do("user/rune-gacha", new { count = 100 })["results"]!.Values<int>()) drawn[(int)Runes.GradeOf(id)]++;
        }
        Assert.Equal(100_000, Player.Runes.Values.Sum(rune => rune.Count));
        Assert.Equal(0, this[Define.ItemType.RuneSummonTicket]);
        foreach (var (grade, share) in DataRepository.Instance.ConstantsData.RuneGachaProbs.Index())
        {
            var expected = share * 1000;
            // Six times the spread that chance allows.
            Assert.InRange(drawn[grade], expected - 6 * Math.Sqrt(expected) - 1, expected + 6 * Math.Sqrt(expected) + 1);
        }
    }
}
