namespace Zorvik.Tribe.Battle.Shared.Api;

/// <summary>How a field has been in the last hours.</summary>
public class FieldInformation
{
    public int FieldIndex { get; set; }

    // One entry for each hour.
    public List<float>? EmptyLandRateOverTime { get; set; }
    public List<int>? DeadZorvikCountOverTime { get; set; }
    public List<int>? ConnectionCountOverTime { get; set; }

    public int BossLevel { get; set; } = 1;
    public bool IsBossAlive { get; set; }
    public DateTimeOffset? BossSpawnTime { get; set; }
    public DateTimeOffset LastUpdated { get; set; }
    public int TotalPlayerCount { get; set; }
}
