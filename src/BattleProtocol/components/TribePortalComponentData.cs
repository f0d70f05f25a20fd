/*
 * Carries a portal's name, which starts as and resets to "Portal"; the structure type is fixed by
 * the class and left out of the message.
 */
using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>A portal between the tribe's tiles.</summary>
[MessagePackObject]
public class TribePortalComponentData : ComponentData
{
    [Key(1)] public string? Name { get; set; } = "Portal";

    [IgnoreMember] public TribeStructureType StructureType => TribeStructureType.StructureTunnel;

    public override void Reset() => Name = "Portal";
}
