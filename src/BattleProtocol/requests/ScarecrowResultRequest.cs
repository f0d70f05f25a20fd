using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>Asks how the last scarecrow run went.</summary>
[MessagePackObject]
public sealed class ScarecrowResultRequest : DataRequestUnion
{
    [Key(0)] public int ScarecrowEntityId { get; set; }
}
