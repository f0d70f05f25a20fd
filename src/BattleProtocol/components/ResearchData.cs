/*
 * Describes one research level in three keyed values, where level -1 stands for "none yet" both in
 * a new object and after Reset.
 */
using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>One research at one of its levels.</summary>
[MessagePackObject]
public class ResearchData
{
    [Key(0)] public ResearchType Type { get; set; }
    [Key(1)] public int Level { get; set; } = -1;
    [Key(2)] public TimeSpan Duration { get; set; }

    public void Reset() => (Type, Level) = (ResearchType.TileCount, -1);
}
