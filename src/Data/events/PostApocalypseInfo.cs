namespace Game;

/// <summary>What has happened in a wasteland stage since the last report.</summary>
public class PostApocalypseInfo
{
    public int Stage { get; set; }

    /// <summary>Damage dealt to each group of enemies since then.</summary>
    public int[]? UnitDamage { get; set; }

    /// <summary>All damage that each wall has taken.</summary>
    public int[]? WallDamage { get; set; }

    /// <summary>All damage that each catapult has taken.</summary>
    public int[]? CatafultDamage { get; set; }
    public int BossDamage { get; set; }

    /// <summary>Hit points that the player's creatures have lost since then.</summary>
    public Dictionary<int, int> Hurts { get; set; } = [];
    public List<PostapocalypseRecord> Records { get; set; } = [];
}

/// <summary>One moment of a fight: its kind, and what each creature had to do with it.</summary>
public class PostapocalypseRecord(int index, Dictionary<int, int> data)
{
    public int index { get; } = index;

    public Dictionary<int, int> data { get; } = new(data);
}
