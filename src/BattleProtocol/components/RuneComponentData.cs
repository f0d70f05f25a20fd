using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>The runes that a group carries.</summary>
[MessagePackObject]
public class RuneComponentData : ComponentData
{
    [Key(1)] public List<RuneInfo>? Runes { get; set; } = [];

    public override void Reset() => Runes?.Clear();
}
