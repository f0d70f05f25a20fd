using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>A member of a tribe, as the battle server tells it.</summary>
[MessagePackObject]
public class TribeMemberInfo
{
    [Key(0)] public string? TribeId { get; set; }
    [Key(1)] public string? UserId { get; set; }
    [Key(2)] public int Power { get; set; }
    [Key(3)] public TribeRole Role { get; set; }
    [Key(4)] public DateTimeOffset JoinedDate { get; set; }
    [Key(5)] public DateTimeOffset LastActiveDate { get; set; }
}
