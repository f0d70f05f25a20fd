namespace Game;

/// <summary>A tribe, as its members see it. Lists of tribes carry sums in place of the members.</summary>
public class TribeData
{
    public const int MaxMember = 50;

    /// <summary>Whoever is weaker neither gets into a tribe nor goes out onto its map.</summary>
    public const int LeastLevel = 50;

    /// <summary>Only so long after coming to the game, or after giving up a tribe, does a player found one.</summary>
    public const int FoundingDays = 14;

    public const int LongestName = 16, ShortestTag = 2, LongestTag = 5;

    /// <summary>Members who stay away for longer are taken for gone.</summary>
    const int GoneDays = 30;

    /// <summary>What the tribe tells its members.</summary>
    public const int LongestNotice = 500;

    /// <summary>What it says of itself to others, and they to it when they apply.</summary>
    public const int LongestInfo = 80;

    // The roles that may do something for the tribe.
    public static readonly TribeRole[] Leaders = [TribeRole.Master, TribeRole.SubMaster];
    public static readonly TribeRole[] Recruiters = [.. Leaders, TribeRole.Recruiter], Builders = [.. Leaders, TribeRole.Builder];
    public static readonly TribeRole[] Crafters = [.. Builders, TribeRole.Crafter];

    /// <summary>So often each of name and tag can change.</summary>
    public const int MostRenamings = 5;

    /// <summary>The two sides of the civil war, known by these ids in every world.</summary>
    public static IReadOnlyList<string> CivilWarTribes { get; } = ["5bc8fbbc-bde5-4099-8164-d8399f767c45", "d76d4330-f144-4bea-b0c1-1fdecb91ce37"];

    /// <summary>Gold tickets for another name or tag. The first change is free, each further one dearer than the last.</summary>
    public static int RenamingCost(int changes) => changes == 0 ? 0 : Define.TribeNameOrTagChangeCost[changes - 1];

    public string Id { get; set; } = "";
    public string Name { get; set; } = "";
    public string Tag { get; set; } = "";
    public string ApplyInfo { get; set; } = "";
    public string Notice { get; set; } = "";
    public int Language { get; set; }
    public TribeSymbolData Symbol { get; set; } = new();
    public TribeRecruitmentCondition RecruitCondition { get; set; } = new();
    public DateTimeOffset CreatedAt { get; set; }
    public string Master { get; set; } = "";

    // Only in lists.
    public int Power { get; set; }
    public int Member { get; set; }

    public int NameChangeCount { get; set; }
    public int TagChangeCount { get; set; }

    /// <summary>By user id; null in lists.</summary>
    public Dictionary<string, TribeMemberInfo>? Members { get; set; }
    public List<TribeApplicationForm>? Applications { get; set; }
    public Dictionary<TribeItemType, int> Inventory { get; set; } = [];
    public List<TribeGiftData> Gifts { get; set; } = [];
    public TribeSpecialGiftData RewardChest { get; set; } = new();

    /// <summary>
    /// On so many days somebody of the tribe was here. On others nobody can have stayed away, as when the server is off. Where friends meet
    /// once a week, an evening counts for three.
    /// </summary>
    public int Days { get; set; }

    public DateTimeOffset LastDay { get; set; }

    /// <summary>Somebody of the tribe is here.</summary>
    public void CountDay(DateTimeOffset now)
    {
        if (now.UtcDateTime.Date == LastDay.UtcDateTime.Date) return;
        // Before days were counted, there was only the calendar.
        if (LastDay == default)
            foreach (var member in Members!.Values) (member.JoinedDay, member.SeenDay) = (-(now - member.JoinedDate).Days, -member.GetDaysAway());
        Days += Math.Clamp((now.UtcDateTime.Date - LastDay.UtcDateTime.Date).Days, 1, 3);
        LastDay = now;
    }

    public TribeMemberInfo? GetMaster() => GetMember(Master);

    public string? GetMasterName() => GetMaster()?.UserName;

    public int GetPower() => Members?.Values.Sum(member => member.BestLevel) ?? Power;

    public int GetMemberCount() => Members?.Count ?? Member;

    public TribeMemberInfo? GetMine(User player) => GetMember(player.Id);

    public TribeRole GetMyRole(User player) => GetMine(player)?.Role ?? TribeRole.Normal;

    public bool IsMasterOrSubMaster(User player) => Leaders.Contains(GetMyRole(player));

    public bool IsCanRecruitment(User player) => Recruiters.Contains(GetMyRole(player));

    public bool IsCanBuild(User player) => Builders.Contains(GetMyRole(player));

    public bool IsCanCraft(User player) => Crafters.Contains(GetMyRole(player));

    public List<TribeApplicationForm> GetApplicationForReview() => Applications?.FindAll(IsPending) ?? [];

    public bool ExistsPendingApplication() => Applications?.Exists(IsPending) == true;

    public string GetTribeTagAndNameToString() => $"[{Tag}] {Name}";

    /// <summary>Whole days since the master was last seen.</summary>
    public int GetLeaderInactiveValue_Day() => GetMaster()?.GetDaysAway() ?? 0;

    /// <summary>Days on which others came and the member did not.</summary>
    int AbsenceOf(TribeMemberInfo member) => member.IsNeighbour ? member.GetDaysAway() : Days - member.SeenDay;

    /// <summary>
    /// In which order members follow a leader: deputies, whom that one has chosen, and then whoever has been here for longest. Those who have
    /// gone come after them, and neighbours last.
    /// </summary>
    IEnumerable<TribeMemberInfo> Line => Members!.Values.OrderBy(member => member.IsNeighbour).ThenBy(member => AbsenceOf(member) > GoneDays)
        .ThenBy(member => (IsLeadTaken ? member.RoleBefore : member.Role) != TribeRole.SubMaster)
        .ThenBy(member => member.JoinedDay).ThenBy(member => member.JoinedDate);

    IEnumerable<TribeMemberInfo> Heirs => Line.Where(member => member.UserId != Master);

    /// <summary>Who follows a leader who goes for good.</summary>
    public TribeMemberInfo? GetHeir() => Heirs.FirstOrDefault();

    /// <summary>
    /// Whether this player may take the lead from a master who stays away. Each week the next may of those who still come, and nobody passes
    /// them who was not there in those weeks. Whoever was away then may take it from those who stand behind.
    /// </summary>
    public bool CanReplaceLeader(User player)
    {
        if (GetMine(player) is not { } mine || GetMaster() is not { } master || mine == master) return false;
        if (IsLeadTaken && Line.TakeWhile(member => member != master).Contains(mine)) return true;
        var before = Heirs.TakeWhile(heir => heir != mine).Count(heir => AbsenceOf(heir) <= Define.LeaderInactiveValue);
        return AbsenceOf(master) > Define.LeaderInactiveValue * (1 + before) && Days - mine.JoinedDay >= Define.LeaderInactiveValue * before;
    }

    /// <summary>From whom the lead was taken; null when it was given, or there was nobody else who plays. Empty once that one has left.</summary>
    public string? MasterBefore { get; set; }

    /// <summary>On which day that was.</summary>
    public int TakenDay { get; set; }

    /// <summary>
    /// A lead that was taken is none that was given. For a month whoever had it gets it back by coming again, and finds the tribe as it was:
    /// its members and their roles, name and tag, land and buildings.
    /// </summary>
    public bool IsLeadTaken => MasterBefore is not null && Days - TakenDay <= GoneDays;

    public bool CanBanish(User player, TribeMemberInfo member) => GetMyRole(player) < member.Role && member.UserId != player.Id
        && !(IsLeadTaken && member.JoinedDay <= TakenDay && !member.IsNeighbour);

    public bool CanGiveUpLand(User player) => IsCanBuild(player) && (!IsLeadTaken || Builders.Contains(GetMine(player)!.RoleBefore));

    /// <summary>All that the tribe owns stands and falls with its warehouse.</summary>
    /// <param name="builder">Who has built it.</param>
    public bool CanTearDown(User player, TribeStructureType type, string? builder) => type switch
    {
        TribeStructureType.StructureWarehouse => Master == player.Id && !IsLeadTaken,
        TribeStructureType.StructureScarecrow when !IsMasterOrSubMaster(player) => false,
        _ => CanGiveUpLand(player) || IsCanBuild(player) && builder == player.Id,
    };

    /// <summary>Whether a gift waits for this player.</summary>
    public bool CanClaimAvailableGift(User player)
    {
        if (GetMine(player) is not { } mine) return false;
        var now = TimeManager.CurrentTime.ToUnixTimeSeconds();
        return Gifts.Exists(gift => now < gift.ExpireAt && gift.IsFor(mine) && !player.ClaimedGifts.Contains(gift.Id));
    }

    TribeMemberInfo? GetMember(string id) => string.IsNullOrEmpty(id) ? null : Members?.GetValueOrDefault(id);

    bool IsPending(TribeApplicationForm form) => !form.Status && GetMember(form.Applicant) is null;
}
