namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>The gathering nodes of the tribe map.</summary>
public enum GatheringType
{
    Wood = 200,
    Stone = 201,
    RealMetal = 202,
    Fishing = 203,
}
