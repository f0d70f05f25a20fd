namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>What has been done to a structure.</summary>
public enum StructureUpdateType
{
    Repair,
    Upgrade,
}
