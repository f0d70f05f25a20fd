using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.Commands;

/// <summary>Loads a catapult or an ammunition store.</summary>
[MessagePackObject]
public class ChargeAmmoCommand
{
    [Key(0)] public int TargetEntityId { get; set; }
    [Key(1)] public Dictionary<TribeAmmoType, int>? ChargeAmmo { get; set; }
}
