using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>The rules of the map, as JSON.</summary>
[MessagePackObject]
public sealed class TribePropertiesResponse : DataResponseUnion
{
    [Key(0)] public string? TribePropertyJson { get; set; }
}
