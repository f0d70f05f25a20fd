namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>Marks that a tribe sets on a tile.</summary>
public enum MarkType
{
    Assemble,
    Gathering,
}
