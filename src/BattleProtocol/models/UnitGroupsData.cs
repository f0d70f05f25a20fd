using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.V2;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>Groups that have changed.</summary>
[MessagePackObject]
public class UnitGroupsData
{
    [Key(0)] public List<UnitGroupComponentData>? UpdatedUnitGroups { get; set; }
}
