namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>The ammunition of a catapult, numbered like its items.</summary>
public enum TribeAmmoType
{
    AmmoClaw = 300,
    AmmoStone = 301,
    AmmoMetal = 302,
    AmmoRealMetal = 303,
}
