using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>One side of something on the field: what it is, how it fights, where it goes.</summary>
public abstract class ComponentData
{
    [Key(0)] public int EntityId { get; set; } = int.MinValue;

    /// <summary>Back to the state of a new one, but for whom it belongs to.</summary>
    public abstract void Reset();
}
