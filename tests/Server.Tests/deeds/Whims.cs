using System.Globalization;

namespace Server.Tests;

/// <summary>Chooses at random among what there is.</summary>
sealed class Whims(int seed)
{
    readonly Random _chance = new(seed);

    /// <summary>Whoever looks for rare faults by hand asks for more, or for others.</summary>
    public static int Setting(string name, int otherwise) =>
        int.Parse(Environment.GetEnvironmentVariable(name) ?? $"{otherwise}", CultureInfo.InvariantCulture);

    public int Next(int end) => _chance.Next(end);

    public bool OneIn(int times) => _chance.Next(times) == 0;

    public T Pick<T>(params IReadOnlyList<T> of) => of[_chance.Next(of.Count)];

    public T? PickOrNone<T>(IEnumerable<T> of) => of.ToList() is { Count: > 0 } all ? Pick(all) : default;

    public IReadOnlyList<T> Some<T>(IEnumerable<T> of, int count)
    {
        var all = of.ToArray();
        _chance.Shuffle(all);
        return all[..count];
    }

    /// <summary>Mostly a creature that is free.</summary>
    public int Creature(User me) =>
        !OneIn(5) && PickOrNone(me.UnitDatas.Where(unit => Expeditions.IsIdle(me, unit.Id) && !unit.Status.IsHurt())) is { } free ? free.Id
        : Pick([Next(6) - 1, .. me.UnitDatas.Concat(me.UnitDatas).Concat(me.DeadUnitDatas).Concat(me.IceUnitDatas.OfType<UnitInfo>()).Select(unit => unit.Id)]);
}
