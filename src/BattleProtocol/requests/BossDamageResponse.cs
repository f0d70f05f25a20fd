using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>Who has hurt a field boss.</summary>
[MessagePackObject]
public sealed class BossDamageResponse : DataResponseUnion
{
    /// <summary>By user id.</summary>
    [Key(0)] public Dictionary<string, UserDamage>? UserDamages { get; set; } = [];
}
