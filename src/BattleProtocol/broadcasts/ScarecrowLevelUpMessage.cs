using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>A scarecrow has risen to its next level.</summary>
[MessagePackObject]
public sealed class ScarecrowLevelUpMessage : BroadcastedMessageUnion
{
    [Key(2)] public int ScarecrowEntityId { get; set; }
    [Key(3)] public int NewLevel { get; set; }
    [Key(4)] public float NewHp { get; set; }
}
