using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>A buff that a rune gives.</summary>
[MessagePackObject]
public class RuneBuffInfo
{
    [Key(0)] public RuneInfo? RuneInfo { get; set; }
    [Key(1)] public TimeSpan ElapseTime { get; set; }
    [Key(2)] public int ConditionValue { get; set; }

    /// <summary>Whose rune gave it.</summary>
    [Key(3)] public int ByEntityId { get; set; }
}
