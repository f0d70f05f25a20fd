namespace Server;

/// <summary>What the runes do, for groups on the tribe map.</summary>
public static class RuneBook
{
    static readonly Lazy<RuneTables> _tables = new(() =>
    {
        var (files, tables) = (new ServerFiles(), new RuneTables());
        foreach (var name in RuneTables.Names) tables.Read(name, files.Text($"data/runes/{name}.csv") ?? "");
        return tables;
    });

    static RuneData? Find(RuneInfo rune) => _tables.Value.Runes.GetValueOrDefault(rune.RuneId);

    static List<T> At<T>(List<T>?[]? levels, int level) => levels?.ElementAtOrDefault(level) ?? [];

    public static List<RuneBuffData> BuffsOf(RuneInfo rune) => At(Find(rune)?.Buff, rune.RuneLevel);
    public static List<RunePassiveData> PassivesOf(RuneInfo rune) => At(Find(rune)?.Passive, rune.RuneLevel);
    public static List<RuneActiveData> ActivesOf(RuneInfo rune) => At(Find(rune)?.Active, rune.RuneLevel);

    /// <summary>Those of a player's set, as strong as the player has made them.</summary>
    public static List<RuneInfo> Read(User player, int preset) =>
    [
        .. (player.RuneSlots.ElementAtOrDefault(preset)?.Slots ?? [])
            .Where(id => player.IsActiveRune(id) && _tables.Value.Runes.ContainsKey(id))
            .Select(id => new RuneInfo { RuneId = id, RuneLevel = player.Runes[id].Level }),
    ];
}
