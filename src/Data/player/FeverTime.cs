namespace Game;

/// <summary>Until when the player's boosts run.</summary>
public class FeverTime
{
    /// <summary>A ticket, a film or a thing from the bag brings a boost for so long.</summary>
    public const int BoostMinutes = 30;

    [Granted] public DateTimeOffset UntilMutationRate { get; set; }
    [Granted] public DateTimeOffset UntilIncubator { get; set; }
    [Granted] public DateTimeOffset UntilCoolTime { get; set; }
    [Granted] public DateTimeOffset UntilMovingSpeed { get; set; }
    [Granted] public DateTimeOffset UntilFood { get; set; }
    [Granted] public DateTimeOffset UntilRecovery { get; set; }

    /// <summary>Boosts of events, by the names of event and boost.</summary>
    public Dictionary<string, EventFever>? UntilEvent { get; set; }

    // These never end.
    public bool IsMutationRateFever_Ever { get; set; }
    public bool IsCoolTimeFever_Ever { get; set; }
    public bool IsFoodFever_Ever { get; set; }
    public bool IsMovingSpeedFever_Fever { get; set; }

    /// <summary>Whether this boost runs at home. Its last instant still counts.</summary>
    public bool IsFever(Define.FeverType type) => IsEndless(type) || TimeManager.CurrentTime <= GetEnd(type);

    /// <summary>Seconds until it ends; an endless boost has none.</summary>
    public double GetRemainingTime(Define.FeverType type) =>
        GetEnd(type) is { } end ? Math.Max(0, (end - TimeManager.CurrentTime).TotalSeconds) : 0;

    public bool IsEventFever(EventType eventType, Define.FeverType type) => Find(eventType, type)?.IsRunning() == true;

    /// <summary>Whether any event brings this boost now. Names count by their parts: food that an event brings is food.</summary>
    public bool IsEventFever(Define.FeverType type) =>
        UntilEvent?.Any(fever => fever.Key.Contains(type.ToString(), StringComparison.Ordinal) && fever.Value.IsRunning()) == true;

    public float GetRemainingTime(EventType eventType, Define.FeverType type) =>
        Find(eventType, type) is { } fever
            ? (float)Math.Max(0, (fever.ValidTime - TimeManager.CurrentTime).TotalSeconds)
            : 0;

    /// <summary>What the events add together, for these boosts.</summary>
    public float GetEventFeverValue(params Define.FeverType[] types) =>
        UntilEvent?.Values
            .Where(fever => types.Contains(fever.FeverType) && fever.IsRunning())
            .Sum(fever => DataRepository.Event.EventFeverData.GetValueOrDefault(fever.EventType)
                ?.GetValueOrDefault(fever.FeverType) ?? 0)
        ?? 0;

    EventFever? Find(EventType eventType, Define.FeverType type) => UntilEvent?.GetValueOrDefault($"{eventType}_{type}");

    DateTimeOffset? GetEnd(Define.FeverType type) => type switch
    {
        Define.FeverType.Mutation => UntilMutationRate,
        Define.FeverType.Incubator => UntilIncubator,
        Define.FeverType.CoolTime => UntilCoolTime,
        Define.FeverType.Food => UntilFood,
        Define.FeverType.MovingSpeed => UntilMovingSpeed,
        Define.FeverType.Recovery => UntilRecovery,
        _ => null,
    };

    /// <summary>Whether the player has this boost for good.</summary>
    public bool IsEndless(Define.FeverType type) => type switch
    {
        Define.FeverType.Mutation => IsMutationRateFever_Ever,
        Define.FeverType.CoolTime => IsCoolTimeFever_Ever,
        Define.FeverType.Food => IsFoodFever_Ever,
        Define.FeverType.MovingSpeed => IsMovingSpeedFever_Fever,
        _ => false,
    };
}

/// <summary>A boost that an event brings.</summary>
public class EventFever
{
    [Granted] public DateTimeOffset ValidTime { get; set; }
    public EventType EventType { get; set; }
    public Define.FeverType FeverType { get; set; }

    public bool IsRunning() => TimeManager.CurrentTime < ValidTime;
}
