namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>Something that a client asks the field for.</summary>
public abstract class DataRequestUnion;
