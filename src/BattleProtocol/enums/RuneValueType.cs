namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>How a buff's amount applies to its stat.</summary>
public enum RuneValueType
{
    None = 0,
    Constant = 1,
    Percentage = 2,
}
