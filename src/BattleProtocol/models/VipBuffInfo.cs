using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>What a VIP level gives.</summary>
[MessagePackObject]
public class VipBuffInfo
{
    [Key(0)] public int Level { get; set; }
}
