using MessagePack;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Zorvik.Tribe.Battle.Shared.Models.Event;

/// <summary>Tells whose event points have changed.</summary>
[MessagePackObject]
public class EventUserUpdateMessage
{
    /// <summary>Groups and bases that show them.</summary>
    [Key(0)] public List<int>? TargetEntities { get; set; }

    [Key(1)] public EventUserUnion? UserEvent { get; set; }
}
