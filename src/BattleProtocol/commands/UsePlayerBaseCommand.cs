using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Uses an item on the own base.</summary>
[MessagePackObject]
public class UsePlayerBaseCommand
{
    [Key(0)] public int ItemType { get; set; }
}
