using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.V2;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>A group has come onto the map.</summary>
[MessagePackObject]
public sealed class SpawnMessage : BroadcastedMessageUnion
{
    [Key(2)] public EntityData? EntityData { get; set; }
    [Key(3)] public UnitGroupComponentData? UnitGroupData { get; set; }
    [Key(4)] public StatusComponentData? StatusComponentData { get; set; }
    [Key(5)] public RuneComponentData? RuneComponentData { get; set; }
}
