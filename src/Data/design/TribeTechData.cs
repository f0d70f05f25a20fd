namespace Game;

/// <summary>One research of a tribe.</summary>
public class TribeTechData
{
    public TribeResearchType Type { get; set; }

    /// <summary>The first entry describes level 1.</summary>
    public TribeTechLevel[] Levels { get; set; } = [];

    public Dictionary<Define.ItemType, int> GetCost(int level) => Find(level)?.Cost ?? [];

    public float GetValue(int level) => Find(level)?.Value ?? 0;

    public int GetTime(int level) => Find(level)?.Time ?? 0;

    public bool CanUpgrade(int level) => level < Levels.Length;

    TribeTechLevel? Find(int level) =>
        level <= 0 ? null
        : level <= Levels.Length ? Levels[level - 1]
        : throw new ArgumentOutOfRangeException(nameof(level), level, "Cannot found level data");
}

public class TribeTechLevel
{
    public float Value { get; set; }
    public Dictionary<Define.ItemType, int> Cost { get; set; } = [];
    public int Time { get; set; }
}
