namespace Game;

/// <summary>The "event_data" sheet: rules and rewards of the events, and the questions about their calendar.</summary>
public class EventData
{
    /// <summary>By kind, then by theme.</summary>
    public Dictionary<EventType, Dictionary<int, EventMetaData>> EventMetaData { get; set; } = [];

    public EventMBRData MBRData { get; set; } = new();
    public AdventureData MiniGameData { get; set; } = new();
    public BoardRewardData BoardRewardData { get; set; } = new();
    public BestHunterData BestHunterData { get; set; } = new();
    public PostApocalypseData PostApocalypseData { get; set; } = new();
    public ResourceWeekData ResourceWeekData { get; set; } = new();

    /// <summary>What the boost of an event adds, by event and boost.</summary>
    public Dictionary<EventType, Dictionary<Define.FeverType, float>> EventFeverData { get; set; } = [];

    static List<Event> Calendar => DataRepository.EventSchedule.GetEventSchedules();

    public bool IsValid(EventType type) => GetEventInValid(type) is not null;

    public bool IsOngoing(EventType type) => GetEventInOngoing(type) is not null;

    public Event? GetEvent(int id) => Calendar.Find(e => e.Id == id);

    /// <summary>The running event of this kind, or the next one.</summary>
    public Event? GetEvent(EventType type) => Calendar.Find(e => e.Type == type && e.IsReady());

    public Event? GetEventInValid(EventType type) => Calendar.Find(e => e.Type == type && e.IsValid());

    public Event? GetEventInOngoing(EventType type) => Calendar.Find(e => e.Type == type && e.IsOngoing());

    public Event? GetEventInPreviewWithValid(EventType type) => Calendar.Find(e => e.Type == type && e.IsPreviewWithValid());

    public List<Event> GetEventsInValid() => Calendar.FindAll(e => e.IsValid());

    public List<Event> GetEventsInOngoing() => Calendar.FindAll(e => e.IsOngoing());

    public EventRankReward? GetRankReward(int eventId, int rank) =>
        FindRow(GetEvent(eventId)?.MetaData.RankingData?.Rewards, rank);

    public EventRankReward? GetTribeRankReward(int eventId, int rank) =>
        FindRow(GetEvent(eventId)?.MetaData.RankingData?.BonusRewards, rank);

    /// <summary>Each row reaches down to the next one, whatever it shows as its last rank.</summary>
    public static EventRankReward? FindRow(List<EventRankReward>? rows, int rank) => rows?.FindLast(row => row.RankMin <= rank);
}
