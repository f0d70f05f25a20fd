using Newtonsoft.Json;

namespace Game;

/// <summary>What a player has done in the events, one record for each kind. A record is absent until it is needed.</summary>
public class UserEvent
{
    public AdventureUser? Adventure { get; set; }
    public MutantBossUser? MbrEvent { get; set; }
    public BoardRewardUser? BoardReward { get; set; }
    public BestHunterUser? BestHunter { get; set; }
    public PostApocalypseUser? PostApocalypse { get; set; }
    public ResourceWeekUser? ResourceWeek { get; set; }
    public TribalClashUser? TribalClash { get; set; }

    public string? UserName { get; set; }
    public Skin? Skin { get; set; }
    public List<Medal>? Medals { get; set; }
    public string? TribeTag { get; set; }

    /// <summary>The record of a kind of event; nothing for kinds that keep none.</summary>
    public BaseUserEvent? GetUserEvent(EventType type) => type switch
    {
        EventType.MBR => MbrEvent,
        EventType.Adventure => Adventure,
        EventType.BoardReward => BoardReward,
        EventType.BestHunter => BestHunter,
        EventType.PostApocalypse => PostApocalypse,
        EventType.ResourceWeek => ResourceWeek,
        EventType.TribalClash => TribalClash,
        _ => null,
    };

    /// <summary>Both records of a kind change places.</summary>
    public void Swap(EventType type, UserEvent other)
    {
        switch (type)
        {
            case EventType.MBR: (MbrEvent, other.MbrEvent) = (other.MbrEvent, MbrEvent); break;
            case EventType.Adventure: (Adventure, other.Adventure) = (other.Adventure, Adventure); break;
            case EventType.BoardReward: (BoardReward, other.BoardReward) = (other.BoardReward, BoardReward); break;
            case EventType.BestHunter: (BestHunter, other.BestHunter) = (other.BestHunter, BestHunter); break;
            case EventType.PostApocalypse: (PostApocalypse, other.PostApocalypse) = (other.PostApocalypse, PostApocalypse); break;
            case EventType.ResourceWeek: (ResourceWeek, other.ResourceWeek) = (other.ResourceWeek, ResourceWeek); break;
            case EventType.TribalClash: (TribalClash, other.TribalClash) = (other.TribalClash, TribalClash); break;
        }
    }

    [JsonIgnore]
    public IEnumerable<BaseUserEvent> All => Enum.GetValues<EventType>().Select(GetUserEvent).OfType<BaseUserEvent>();

    public BaseUserEvent? GetUserEvent(int eventId) =>
        DataRepository.Event.GetEvent(eventId) is { } known ? GetUserEvent(known.Type) : null;

    public IMilestoneModule? GetMilestoneModule(int eventId) => GetUserEvent(eventId) as IMilestoneModule;

    public IShopModule? GetShopModule(int eventId) => GetUserEvent(eventId) as IShopModule;

    public IRankingModule? GetRankingModule(int eventId) => GetUserEvent(eventId) as IRankingModule;

    public IRollingIAPModule? GetRollingIAPModule(int eventId) => GetUserEvent(eventId) as IRollingIAPModule;
}
