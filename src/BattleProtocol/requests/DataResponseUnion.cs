namespace Zorvik.Tribe.Battle.Shared.Models.Unions;

/// <summary>The answer to a request of the same kind.</summary>
public abstract class DataResponseUnion;
