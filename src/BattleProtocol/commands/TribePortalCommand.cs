using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Brings groups from portals to another one.</summary>
[MessagePackObject]
public class TribePortalCommand
{
    [Key(0)] public List<int>? FromPortals { get; set; }
    [Key(1)] public int ToPortal { get; set; }
    [Key(2)] public List<int>? Entities { get; set; }
}
