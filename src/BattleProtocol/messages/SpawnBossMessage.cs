using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

/// <summary>A field boss has risen.</summary>
[MessagePackObject]
public class SpawnBossMessage : BroadcastedMessageUnion
{
    [Key(2)] public EntityData? EntityData { get; set; }
    [Key(3)] public StatusComponentData? StatusComponentData { get; set; }
    [Key(4)] public BossComponentData? BossComponentData { get; set; }
}
