/*
 * Marks something as a wall and declares no stored data of its own, so Reset has nothing to clear.
 */
using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>A piece of wall.</summary>
[MessagePackObject]
public class WallComponentData : ComponentData
{
    [IgnoreMember] public TribeStructureType StructureType => TribeStructureType.StructureWall;

    public override void Reset() { }
}
