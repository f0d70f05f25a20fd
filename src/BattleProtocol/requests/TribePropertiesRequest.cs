namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>Asks for the rules of the map.</summary>
public sealed class TribePropertiesRequest : DataRequestUnion;
