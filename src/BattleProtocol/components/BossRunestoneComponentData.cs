using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>The stone from which a field boss will rise.</summary>
[MessagePackObject]
public class BossRunestoneComponentData : ComponentData
{
    [Key(1)] public DateTimeOffset SpawnTime { get; set; }

    public override void Reset() => SpawnTime = default;
}
