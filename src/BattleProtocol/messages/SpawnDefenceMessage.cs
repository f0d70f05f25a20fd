using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

/// <summary>A group has come to defend a base.</summary>
[MessagePackObject]
public class SpawnDefenceMessage : BroadcastedMessageUnion
{
    [Key(2)] public EntityData? EntityData { get; set; }
    [Key(3)] public DefenceUnitGroupComponentData? DefenceUnitGroupData { get; set; }
    [Key(4)] public StatusComponentData? StatusComponentData { get; set; }
    [Key(5)] public RuneComponentData? RuneComponentData { get; set; }
}
