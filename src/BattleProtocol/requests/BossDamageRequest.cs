using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>Asks who has hurt a field boss.</summary>
[MessagePackObject]
public sealed class BossDamageRequest : DataRequestUnion
{
    [Key(0)] public int BossEntityId { get; set; }
}
