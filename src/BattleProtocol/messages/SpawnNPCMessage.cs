using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

/// <summary>A wild group has come onto the map.</summary>
[MessagePackObject]
public class SpawnNPCMessage : BroadcastedMessageUnion
{
    [Key(2)] public EntityData? EntityData { get; set; }
    [Key(3)] public NPCUnitGroupComponentData? NPCUnitGroupData { get; set; }
    [Key(4)] public StatusComponentData? StatusComponentData { get; set; }
    [Key(5)] public RuneComponentData? RuneComponentData { get; set; }
}
