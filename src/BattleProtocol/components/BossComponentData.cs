using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>A field boss.</summary>
[MessagePackObject]
public class BossComponentData : ComponentData
{
    [Key(1)] public DateTimeOffset CreateTime { get; set; }
    [Key(2)] public DateTimeOffset DespawnTime { get; set; }
    [Key(3)] public int Level { get; set; }

    public override void Reset()
    {
        CreateTime = default;
        DespawnTime = default;
        Level = 0;
    }
}
