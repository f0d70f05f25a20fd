using Newtonsoft.Json;

namespace Server;

/// <summary>A tribe, with what the game does not show of it.</summary>
public class Tribe
{
    const int MostLogs = 100;

    public TribeData Data { get; set; } = new();

    /// <summary>By user id: since when.</summary>
    public Dictionary<string, DateTimeOffset> Invitations { get; set; } = [];

    /// <summary>The newest first.</summary>
    public List<TribeLogData> Logs { get; set; } = [];

    /// <summary>Where a tribe of the server's own lives; 0 for all others.</summary>
    public int HomeField { get; set; }

    /// <summary>Never seen again, so that somebody can take over.</summary>
    public string? Sleeper { get; set; }

    /// <summary>When the next neighbour asks to join.</summary>
    public DateTimeOffset NextApplicant { get; set; }

    /// <summary>Where on the tribe map the warehouse stands; 0 without one.</summary>
    public int WarehouseField { get; set; }

    /// <summary>What happened to the tribe on its map.</summary>
    public List<FieldInboxMessage> Reports { get; set; } = [];

    /// <summary>Those of the members' bases, by user id.</summary>
    public Dictionary<string, int> Trophies { get; set; } = [];

    /// <summary>The most damage in one run.</summary>
    public double BestScarecrow { get; set; }

    /// <summary>For relics held, by season.</summary>
    public Dictionary<int, int> SeasonPoints { get; set; } = [];

    /// <summary>Who has held relics, by user id: when last.</summary>
    public Dictionary<string, DateTimeOffset> Holders { get; set; } = [];

    [JsonIgnore] public Dictionary<string, TribeMemberInfo> Members => Data.Members ??= [];
    [JsonIgnore] public List<TribeApplicationForm> Applications => Data.Applications ??= [];
    [JsonIgnore] public bool IsFull => Members.Count >= TribeData.MaxMember;
    [JsonIgnore] public bool TakesAnybody => Data.RecruitCondition.IsInstantJoin == 0;

    /// <summary>The server's own lead it as well as they can.</summary>
    [JsonIgnore] public bool IsLedByNeighbour => Neighbours.Are(Data.Master);

    public bool Wants(User player) => Data.RecruitCondition.IsMetBy(player);

    public double GetScore(Define.TribeLeaderBoardType type) => type switch
    {
        Define.TribeLeaderBoardType.Power => Data.GetPower(),
        Define.TribeLeaderBoardType.Trophy => Trophies.Where(member => Members.ContainsKey(member.Key)).Sum(member => member.Value),
        Define.TribeLeaderBoardType.Scarecrow => BestScarecrow,
        Define.TribeLeaderBoardType.TowerPointTribe => PointsIn(TribeSeasons.At(TimeManager.CurrentTime)),
        _ => 0,
    };

    public int PointsIn(int season) => SeasonPoints.GetValueOrDefault(season);

    public void AddPoints(int points, DateTimeOffset at)
    {
        var season = TribeSeasons.At(at);
        SeasonPoints[season] = PointsIn(season) + points;
    }

    /// <summary>When a member last gave something, or held a relic.</summary>
    public DateTimeOffset LastHelp(TribeMemberInfo member) =>
        Holders.GetValueOrDefault(member.UserId) is var held && held > member.AttendanceDate ? held : member.AttendanceDate;

    public TribeMemberInfo Add(User player, TribeRole role, DateTimeOffset now)
    {
        var member = new TribeMemberInfo { UserId = player.Id, Role = role, JoinedDate = now, ClaimedChest = Data.RewardChest.GetLevel() };
        Members[player.Id] = member;
        Applications.RemoveAll(form => form.Applicant == player.Id);
        Invitations.Remove(player.Id);
        (player.TribeId, player.ClaimedChest) = (Data.Id, member.ClaimedChest);
        Update(player, now);
        return member;
    }

    /// <summary>What the others see of a member, as of now.</summary>
    public void Update(User player, DateTimeOffset now)
    {
        if (Data.GetMine(player) is not { } member) return;
        member.UserName = player.UserName;
        member.Skin = player.Skin;
        member.Power = member.BestLevel = player.Record.BestLevel;
        member.IncubatorLevel = player.IncubatorLevel;
        // The base may have stood there before there was a tribe.
        if (!Neighbours.Are(player.Id)) Trophies[player.Id] = player.UserField.Trophy;
        member.LastActiveDate = now;
        Count();
    }

    public void Remove(string id)
    {
        Members.Remove(id);
        Count();
    }

    void Count() => (Data.Power, Data.Member) = (Data.GetPower(), Data.GetMemberCount());

    /// <summary>The one who led before is a member like any other.</summary>
    public void SetMaster(TribeMemberInfo member)
    {
        if (Data.GetMaster() is { } before) before.Role = TribeRole.Normal;
        (member.Role, Data.Master) = (TribeRole.Master, member.UserId);
    }

    public void Log(MemberEvent what, string name, DateTimeOffset now)
    {
        Logs.Insert(0, new TribeLogData { Type = TribeLogType.Member, InfoTypeIndex = (int)what, UserName = name, TimeStamp = now.ToUnixTimeMilliseconds() });
        if (Logs.Count > MostLogs) Logs.RemoveRange(MostLogs, Logs.Count - MostLogs);
    }
}

/// <summary>What the history tells of members.</summary>
public enum MemberEvent
{
    Joined, Left, Banished, BecameNormal, BecameRecruiter, BecameCrafter, BecameBuilder, BecameSubMaster, BecameMaster,
}
