namespace Server.Tests;

/// <summary>Plays with more patience than anybody has: every request of the home, in any order, sensible or not.</summary>
[Collection(nameof(TimeManager))]
public sealed class AnyOrderTests : IDisposable
{
    readonly TestClock _clock = new();
    readonly Workshop _home = new();
    readonly Random _chance = new(1);

    public void Dispose() => _clock.Dispose();

    T Pick<T>(params T[] of) => _chance.GetItems(of, 1)[0];

    /// <summary>Mostly somebody who is there.</summary>
    int Id() => Pick([_chance.Next(-1, 5), 1, 2, .. _home.Player.UnitDatas.Select(unit => unit.Id), .. _home.Player.EggDatas.Select(egg => egg.Id)]);

    object Request(bool many) => new
    {
        id = many ? new[] { Id() } : (object)Id(),
        ids = new[] { Id(), Id() },
        pos = many ? new[] { _chance.Next(5) } : (object)_chance.Next(12),
        type = Pick(0, 1, 2, 3, 13),
        tag = _chance.Next(8),
        name = "Bo",
        nestId = Pick(1, 2),
        useTicket = Pick(true, false),
        reward = Pick(true, false),
        isLayEgg = Pick(true, false),
        count = _chance.Next(0, 4),
        grade = Pick(3, 4),
        level = _chance.Next(3),
        locked = Pick(true, false, false),
        preset = _chance.Next(6),
        slot = _chance.Next(6),
    };

    [Fact]
    public void However_one_plays_the_home_stays_whole()
    {
        foreach (var item in Enum.GetValues<Define.ItemType>()) _home.Player.Inventory[item] = 10_000;
        for (var i = 0; i < 8; i++) _home.AddGrown(10 + 10 * i, i, i);
        // Without a tribe its requests would only be refused.
        string[] paths = [.. Workshop.Paths.Where(path => path != "user/character-remove" && !path.StartsWith("tribe/", StringComparison.Ordinal))];
        string[] family = [.. paths.Where(path => path.StartsWith("user/nest", StringComparison.Ordinal)
            || path.StartsWith("user/egg", StringComparison.Ordinal) || path == "user/incubator-upgrade")];
        for (var turn = 0; turn < 2500; turn++)
        {
            _clock.Advance(TimeSpan.FromSeconds(_chance.Next(10)));
            var path = Pick(Pick(paths, family));
            _home.Try(path, path == "user/nest-set"
                ? new { nestInfo = new[] { new { Item1 = Pick(1, 2, 3), Item2 = Id(), Item3 = Id() } } }
                : path == "user/nest-boost-pheromone"
                ? new { nestInfo = new Dictionary<int, bool> { [Pick(1, 2, 3)] = Pick(true, false) } }
                : Request(path is "user/character-freeze" or "user/character-melt"));
            Assert.Null(Fault(_home.Player) is { } fault ? $"{fault} after {path} in turn {turn}" : null);
        }
        Assert.True(_home.Player.UnitCounter > 12, "hardly anybody hatched");
    }

    static string? Fault(User player)
    {
        var seated = player.NestDatas.SelectMany(nest => new[] { nest.Slot1UnitId, nest.Slot2UnitId }).Where(id => id != 0).ToList();
        var eggs = player.EggDatas.Concat(player.NestDatas.Select(nest => nest.EggStatus))
            .Concat(player.OtherRewardDatas.Select(mail => mail.RewardEgg)).OfType<EggStatus>().Select(egg => egg.Id).ToList();
        var units = player.UnitDatas.Concat(player.DeadUnitDatas).Concat(player.IceUnitDatas.OfType<UnitInfo>()).Select(unit => unit.Id).ToList();
        return units.Distinct().Count() < units.Count ? "a creature is there twice"
            : eggs.Distinct().Count() < eggs.Count ? "an egg is there twice"
            : seated.Distinct().Count() < seated.Count ? "a creature sits twice"
            : seated.Exists(id => player.GetUnit(id) is null) ? "nobody sits in a nest"
            : player.NestDatas.Exists(nest => nest is { EggStatus: null, Slot1UnitId: > 0, Slot2UnitId: > 0 }) ? "a pair has no egg"
            : player.IceUnitDatas.Count != player.IceBoxCount ? "the ice box has lost a place"
            : player.UnitDatas.Count > Breeding.MaxUnitCount(player) ? "the home is too full"
            : player.Runes.Values.Any(rune => rune.Count < 0) ? "a rune is owed"
            : player.Food < 0 || player.Inventory.Values.Any(amount => amount < 0) ? "more was spent than there was"
            : null;
    }
}
