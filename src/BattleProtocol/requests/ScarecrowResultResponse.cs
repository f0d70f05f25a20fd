using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.V2;

namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>How the last scarecrow run went.</summary>
[MessagePackObject]
public sealed class ScarecrowResultResponse : DataResponseUnion
{
    [Key(0)] public ScarecrowResult? ScarecrowResult { get; set; }
}
