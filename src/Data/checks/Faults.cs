namespace Game;

/// <summary>Gathers what is wrong in one file.</summary>
class Faults(string file, List<DataFault> all)
{
    public void Add(string key, string reason)
    {
        // A broken line of text can be told several times.
        var fault = new DataFault(file, key, reason);
        if (!all.Contains(fault)) all.Add(fault);
    }

    public void Require(bool holds, string key, string reason)
    {
        if (!holds) Add(key, reason);
    }

    /// <summary>Keys that count from one number to another without a gap.</summary>
    public void RequireKeys(IEnumerable<int> keys, int first, int count, string key) =>
        Require(keys.Order().SequenceEqual(Enumerable.Range(first, count)), key, $"needs the keys {first} to {first + count - 1}, each once");

    public void RequireLength(int length, int expected, string key) =>
        Require(length == expected, key, $"has {length} entries instead of {expected}");

    public void RequireRising(IReadOnlyList<int> values, string key) =>
        Require(values.Count > 0 && values.Zip(values.Skip(1)).All(pair => pair.First < pair.Second), key, "must rise from entry to entry");

    public void RequirePositive(IEnumerable<int> values, string key) =>
        Require(values.Any() && values.All(value => value > 0), key, "must be above 0");

    /// <summary>The experience that leads through a pass.</summary>
    public void RequirePass(IReadOnlyList<int>? experience, IReadOnlyList<LevelPassData>? rows, string key, int? levels = null, int? tiers = null)
    {
        if (rows is not { Count: > 0 })
        {
            Add(key, "has no rows of rewards");
            return;
        }
        var length = rows[0].RewardTable.Length;
        if (levels is { } level) RequireLength(length, level, $"{key}[0].RewardTable");
        if (tiers is { } tier) RequireLength(rows.Count, tier, key);
        if (experience is null) return;
        RequireLength(experience.Count, length, $"experience of {key}");
        RequirePositive(experience, $"experience of {key}");
    }
}
