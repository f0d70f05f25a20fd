using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.V2;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>A field boss announces itself.</summary>
[MessagePackObject]
public sealed class BossRunestoneSpawnMessage : BroadcastedMessageUnion
{
    [Key(2)] public EntityData? EntityData { get; set; }
    [Key(3)] public BossRunestoneComponentData? BossRunestoneData { get; set; }
}
