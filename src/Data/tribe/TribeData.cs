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
    public int GetLeaderInactiveValue_Day() =>
        GetMaster() is { } master ? (TimeManager.CurrentTime - master.LastActiveDate).Days : 0;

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
