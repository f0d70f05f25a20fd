using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

/// <summary>A structure has been repaired or improved.</summary>
[MessagePackObject]
public class StructureUpdateMessage : BroadcastedMessageUnion
{
    [Key(2)] public int TargetEntityId { get; set; }
    [Key(3)] public StructureUpdateType UpdateType { get; set; }
    [Key(4)] public StructureComponentData? StructureData { get; set; }
    [Key(5)] public StatusComponentData? StatusData { get; set; }
    [Key(6)] public ComponentData? StructureComponentData { get; set; }
}
