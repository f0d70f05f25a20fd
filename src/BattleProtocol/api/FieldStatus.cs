namespace Zorvik.Tribe.Battle.Shared.Api;

/// <summary>How a field stands, for one player who looks at it from outside.</summary>
public class FieldStatus
{
    public int FieldIndex { get; set; }
    public float PopulationDensity { get; set; }
    public bool HasPlayerBase { get; set; }
    public bool HasWarehouse { get; set; }
    public bool HasBoss { get; set; }
    public bool HasBossRunestone { get; set; }
    public int BossLevel { get; set; }
    public bool IsWar { get; set; }
    public int TotalBaseCount { get; set; }
    public int TotalTrophy { get; set; }
}
