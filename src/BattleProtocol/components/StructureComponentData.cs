/*
 * Holds level, kind and last hit of a structure; Reset puts level and hit time back to their
 * defaults, while StructureType keeps its value.
 */
using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>What every structure has.</summary>
[MessagePackObject]
public class StructureComponentData : ComponentData
{
    [Key(1)] public int StructureLevel { get; set; }
    [Key(2)] public TribeStructureType StructureType { get; set; }
    [Key(3)] public DateTimeOffset LastHitTime { get; set; }

    public override void Reset()
    {
        StructureLevel = 0;
        LastHitTime = default;
    }
}
