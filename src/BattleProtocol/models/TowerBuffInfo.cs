using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>What a buff tower gives.</summary>
[MessagePackObject]
public class TowerBuffInfo
{
    [Key(0)] public TribeBuffTowerType TowerType { get; set; }
    [Key(1)] public int Level { get; set; }
}
