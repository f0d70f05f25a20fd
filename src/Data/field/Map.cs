namespace Game;

/// <summary>The player's field: its boss, its prey, and the groups that are out.</summary>
public class Map
{
    /// <summary>Seconds of travel for each unit of distance.</summary>
    public const int Pace = 6;

    public RaidBossData Boss { get; set; } = new();
    public LootPointData[] LootPoints { get; set; } = new LootPointData[3];
    public List<HuntInfo> HuntingData { get; set; } = [];
    public List<LootInfo> LootingData { get; set; } = [];

    /// <summary>Groups on their way home.</summary>
    public List<ReturnInfo> ReturnData { get; set; } = [];

    /// <summary>Null while nobody attacks the boss.</summary>
    public RaidData? RaidData { get; set; }
    public int Level { get; set; }

    /// <summary>Coins found today.</summary>
    public int DailyCoin { get; set; }
    public int DailyCoinRefresh { get; set; }

    /// <summary>Groups formed so far; the next one takes its id from here.</summary>
    public int UnitGroupCounter { get; set; }
    public MapRecord Record { get; set; } = new();

    /// <summary>The level for tables that know no more maps than there are.</summary>
    public int GetSafeLevel() => Math.Min(Level, Define.MapMaxLevel - 1);

    /// <summary>Seconds of travel from home to a place on the map.</summary>
    public static int GetTravelTime(Vector3 position) => (int)position.Length() * Pace;
}
