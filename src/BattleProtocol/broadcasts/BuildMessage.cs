using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.V2;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>A structure has been built.</summary>
[MessagePackObject]
public sealed class BuildMessage : BroadcastedMessageUnion
{
    [Key(2)] public EntityData? EntityData { get; set; }
    [Key(3)] public StatusComponentData? StatusData { get; set; }
    [Key(4)] public StructureComponentData? StructureData { get; set; }

    /// <summary>What kind of structure it is.</summary>
    [Key(5)] public ComponentData? StructureComponentData { get; set; }
}
