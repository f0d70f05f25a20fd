using System.Globalization;
using System.Text.RegularExpressions;

namespace Game;

/// <summary>Reads the four tables that describe the runes. A cell that nobody understands counts as empty and is told.</summary>
public partial class RuneTables
{
    /// <summary>Two rows of headings come first.</summary>
    const int FirstRow = 2;
    const int ActiveColumns = 12, PassiveColumns = 3, BuffColumns = 3;

    /// <summary>In the order in which they must be read.</summary>
    public static IReadOnlyList<string> Names { get; } = ["base", "active", "passive", "buff"];

    public Dictionary<int, RuneData> Runes { get; } = [];

    /// <summary>Hears of cells that could not be read.</summary>
    public Action<string> Complain { get; set; } = DataLog.Error;

    /// <summary>Hears of words that name no member of their enumeration: the game may be older than the tables.</summary>
    public Action<string>? ComplainOfName { get; set; }

    /// <summary>Rows of runes that have no id yet.</summary>
    public int Skipped { get; private set; }

    /// <summary>Reads all tables of a folder. A row that makes no sense is an error.</summary>
    public static Dictionary<int, RuneData> ReadFolder(string folder)
    {
        var tables = new RuneTables();
        foreach (var name in Names) tables.Read(name, File.ReadAllText(Path.Combine(folder, $"{name}.csv")));
        return tables.Runes;
    }

    public void Read(string name, string text)
    {
        switch (name)
        {
            case "base": ReadBase(text); break;
            case "active": ReadActive(text); break;
            case "passive": ReadPassive(text); break;
            case "buff": ReadBuff(text); break;
        }
    }

    /// <summary>Answers the version of the tables.</summary>
    public string ReadBase(string text)
    {
        var rows = Split(text);
        foreach (var row in rows.Skip(FirstRow))
        {
            if (row[0].Length == 0)
            {
                Skipped++;
                continue;
            }
            var id = int.Parse(row[0], CultureInfo.InvariantCulture);
            Runes[id] = new()
            {
                RuneId = id,
                NameKey = row[1],
                Grade = EnumParse<RuneGrade>(row[2]),
                RuneType = EnumParse<RuneType>(row[3]),
                Pair = row[4].Length == 0 ? [] : [.. row[4].Split(',').Select(pair => int.Parse(pair, CultureInfo.InvariantCulture))],
            };
        }
        return rows[0][2];
    }

    public void ReadActive(string text) =>
        ReadLevels<RuneActivationTriggerType, RuneActiveData>(text, rune => rune.Active, 2, ActiveColumns, ReadActive);

    RuneActiveData ReadActive(string[] row, int at, int level) => new()
    {
        Level = level,
        TriggerType = EnumParse<RuneActivationTriggerType>(row[at]),
        ActivationRateType = EnumParse<RuneActivationRateType>(row[at + 1]),
        ActivationRate = FloatParse(row[at + 2]),
        ActivationConditionType = EnumParse<RuneActivationConditionType>(row[at + 3]),
        ActivationConditionData = IntParse(row[at + 4]),
        EffectType = EnumParse<RuneEffectType>(row[at + 5]),
        EffectSourceTargetType = EnumParse<RuneTargetType>(row[at + 6]),
        EffectSourceType = EnumParse<RuneEffectSourceType>(row[at + 7]),
        EffectValue = FloatParse(row[at + 8]),
        TargetTileType = EnumParse<RuneTargetTileType>(row[at + 9]),
        TargetType = EnumParse<RuneTargetType>(row[at + 10]),
        TargetCount = IntParse(row[at + 11]),
    };

    public void ReadPassive(string text) => ReadLevels<RuneBuffType, RunePassiveData>(text, rune => rune.Passive, 2, PassiveColumns, (row, at, level) => new()
    {
        Level = level,
        PassiveType = EnumParse<RuneBuffType>(row[at]),
        ValueType = EnumParse<RuneValueType>(row[at + 1]),
        Value = FloatParse(row[at + 2]) ?? throw new FormatException($"A passive rune has no value at level {level}"),
    });

    /// <summary>All buffs of one row end in the same way.</summary>
    public void ReadBuff(string text) => ReadLevels<RuneBuffType, RuneBuffData>(text, rune => rune.Buff, 4, BuffColumns, (row, at, level) => new()
    {
        Level = level,
        EndConditionType = EnumParse<RuneBuffConditionType>(row[2]),
        EndConditionValue = FloatParse(row[3]),
        BuffType = EnumParse<RuneBuffType>(row[at]),
        ValueType = EnumParse<RuneValueType>(row[at + 1]),
        Value = FloatParse(row[at + 2]),
    });

    /// <summary>One row for each level, with any number of effects side by side. An empty id goes on with the rune above.</summary>
    void ReadLevels<TKind, T>(string text, Func<RuneData, List<T>?[]> levelsOf, int first, int width, Func<string[], int, int, T> read)
        where TKind : struct, Enum
    {
        var started = new HashSet<int>();
        var rune = 0;
        foreach (var row in Split(text).Skip(FirstRow))
        {
            if (int.TryParse(row[0], CultureInfo.InvariantCulture, out var id) && started.Add(id)) rune = id;
            var level = int.Parse(row[1], CultureInfo.InvariantCulture);
            var effects = levelsOf(Runes[rune])[level] = [];
            for (var at = first; at < row.Length && Enum.TryParse<TKind>(row[at], out _); at += width) effects.Add(read(row, at, level));
        }
    }

    T EnumParse<T>(string cell) where T : struct, Enum
    {
        if (cell.Length == 0) return default;
        if (Enum.TryParse<T>(cell, out var value)) return value;
        ComplainOfName?.Invoke(cell);
        return Unreadable<T>(cell, "TEnum");
    }

    int? IntParse(string cell) =>
        cell.Length == 0 ? null : int.TryParse(cell, CultureInfo.InvariantCulture, out var value) ? value : Unreadable<int?>(cell, "int");

    float? FloatParse(string cell) =>
        cell.Length == 0 ? null : float.TryParse(cell, CultureInfo.InvariantCulture, out var value) ? value : Unreadable<float?>(cell, "float");

    T? Unreadable<T>(string cell, string kind)
    {
        Complain($"Can't parse {cell} to {kind}");
        return default;
    }

    static List<string[]> Split(string text) =>
        [.. text.Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(line => Cell().Matches(line.TrimEnd('\r')).Select(cell => cell.Groups[1].Value.Trim('"')).ToArray())];

    [GeneratedRegex("(?<=^|,)(\"[^\"]*\"|[^,]*)")]
    private static partial Regex Cell();
}
