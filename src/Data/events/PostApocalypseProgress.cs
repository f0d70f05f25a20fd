namespace Game;

/// <summary>The wasteland stage in play, as the server sees it.</summary>
public class PostApocalypseProgress
{
    /// <summary>Stages cleared, and so the index of the one in play.</summary>
    public int Stage { get; set; }
    public int BossHp { get; set; }

    /// <summary>What each group of enemies has left; it is dead below 1.</summary>
    public List<int> UnitHp { get; set; } = [];

    /// <summary>Damage that each wall has taken.</summary>
    public List<int> Wall { get; set; } = [];

    /// <summary>Damage that each catapult has taken.</summary>
    public List<int> Catapult { get; set; } = [];

    public List<int> UnitHurts { get; set; } = [];

    /// <summary>Given by this stage so far, the latest last.</summary>
    public List<Item> Rewards { get; set; } = [];
    public Dictionary<int, int> Hurts { get; set; } = [];
    public List<int> Bubbles { get; set; } = [];
}
