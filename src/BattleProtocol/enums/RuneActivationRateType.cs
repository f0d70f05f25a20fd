namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>Whether a rune fires for certain or by chance.</summary>
public enum RuneActivationRateType
{
    Absolute = 0,
    Random = 1,
}
