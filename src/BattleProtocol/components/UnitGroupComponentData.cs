/*
 * Describes a group by unit ids, level and skin; Reset empties the id list in place, so whoever
 * shares that list sees it empty.
 */
using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>A player's group on the map.</summary>
[MessagePackObject]
public class UnitGroupComponentData : ComponentData
{
    [Key(1)] public List<int>? UnitIds { get; set; } = [];
    [Key(2)] public int Level { get; set; }
    [Key(3)] public SkinInfo? Skin { get; set; } = new();

    public override void Reset()
    {
        UnitIds?.Clear();
        Level = 0;
    }
}
