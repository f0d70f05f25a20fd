namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>The buff towers, numbered like their items.</summary>
public enum TribeBuffTowerType
{
    StructureBuffTowerDamage = 200,
    StructureBuffTowerHp = 201,
}
