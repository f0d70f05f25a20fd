namespace Game;

/// <summary>The mutant boss that the player faces.</summary>
public class MutantBossData
{
    /// <summary>Creatures that go on a raid together.</summary>
    public const int MostRaiders = 40;

    /// <summary>Before there is room at home for so many creatures, nobody raids.</summary>
    public const int RoomNeeded = 70;

    public int Level { get; set; }
    public int Hurt { get; set; }
}

/// <summary>How an attack on the mutant boss went.</summary>
public class MutantBossResult
{
    public int EventId { get; set; }
    public int BossLevel { get; set; }
    public List<string> Record { get; set; } = [];
    public int Damage { get; set; }
    public bool UseTicket { get; set; }
    public Dictionary<int, int> HitInfo { get; set; } = [];
    public Dictionary<int, int> Rewards { get; set; } = [];
}
