using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>A rune that has fired.</summary>
[MessagePackObject]
public class RuneEffectInfo
{
    [Key(0)] public RuneInfo? RuneInfo { get; set; }
    [Key(1)] public int EffectIndex { get; set; }
    [Key(2)] public int EffectIndexSub { get; set; }
    [Key(3)] public int TriggerEntityId { get; set; }
    [Key(4)] public TilePosition TriggerPosition { get; set; }
    [Key(5)] public List<int>? EffectedEntities { get; set; }
}
