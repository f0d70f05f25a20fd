using Newtonsoft.Json;

namespace Game;

/// <summary>The rows of rewards that a pass opens; a player may own several.</summary>
[Flags]
public enum LevelPassTierType
{
    /// <summary>Free, so everybody owns it.</summary>
    Tier1 = 0,
    Tier2 = 1,
    Tier3 = 2,
}

public enum LevelPassExpirationType
{
    TIME = 0,
    NEVER = 1,
}

/// <summary>The passes kept with the player.</summary>
public enum LevelPassType
{
    EVENT = 0,
    QUEST = 1,
    NORMALMBR1 = 100,
    NORMALMBR2 = 101,
    NORMALMBR3 = 102,
    GROWTH = 200,
}

/// <summary>The player's way along a track of levels with rewards in up to three rows.</summary>
public class LevelPass
{
    public LevelPass() { }

    public LevelPass(DateTimeOffset? expireAt) => ExpireAt = expireAt;

    /// <summary>The rows bought.</summary>
    public LevelPassTierType Tier { get; set; }

    /// <summary>Levels reached.</summary>
    public int Level { get; set; }

    /// <summary>Gathered since then.</summary>
    public int Exp { get; set; }

    // Levels whose rewards have been taken, by row.
    public int ClaimTier1 { get; set; }
    public int ClaimTier2 { get; set; }
    public int ClaimTier3 { get; set; }

    public LevelPassExpirationType ExpirationType { get; set; }
    [Granted] public DateTimeOffset? ExpireAt { get; set; }

    /// <summary>All claim marks at once, to put them back when the server refuses a claim.</summary>
    [JsonIgnore]
    public (int Tier1, int Tier2, int Tier3) ClaimMarks
    {
        get => (ClaimTier1, ClaimTier2, ClaimTier3);
        set => (ClaimTier1, ClaimTier2, ClaimTier3) = value;
    }

    /// <summary>Whether the reward of this level, counted from 0, has been taken.</summary>
    public bool IsClaim(LevelPassTierType tier, int level) => level < GetMark(tier);

    public bool IsClaimable() =>
        IsClaimable(LevelPassTierType.Tier1) || IsClaimable(LevelPassTierType.Tier2) || IsClaimable(LevelPassTierType.Tier3);

    public bool IsClaimable(LevelPassTierType tier) => IsOwned(tier) && Level > GetMark(tier);

    /// <summary>Takes the rewards of one row up to this many levels.</summary>
    public List<Item[]> Claim(LevelPassData data, LevelPassTierType tier, int level)
    {
        var mark = GetMark(tier);
        if (mark >= level) throw new InvalidOperationException($"Already claimed pass reward {level}");

        var rewards = data.RewardTable[mark..level];
        switch (tier)
        {
            case LevelPassTierType.Tier1: ClaimTier1 = level; break;
            case LevelPassTierType.Tier2: ClaimTier2 = level; break;
            case LevelPassTierType.Tier3: ClaimTier3 = level; break;
        }
        return [.. rewards];
    }

    /// <summary>Takes everything that is waiting in the rows owned.</summary>
    public List<Item[]> ClaimAll(List<LevelPassData> datas)
    {
        var rewards = new List<Item[]>();
        foreach (var tier in Enum.GetValues<LevelPassTierType>())
            if (IsClaimable(tier))
                rewards.AddRange(Claim(datas.First(data => data.Tier == tier), tier, Level));
        return rewards;
    }

    /// <summary>All that the owned rows have opened has been taken.</summary>
    public void MarkAll()
    {
        ClaimMarks = (Mark(LevelPassTierType.Tier1), Mark(LevelPassTierType.Tier2), Mark(LevelPassTierType.Tier3));
        int Mark(LevelPassTierType tier) => IsOwned(tier) ? Math.Max(GetMark(tier), Level) : GetMark(tier);
    }

    /// <summary>Adds experience. What comes after the last level is kept as surplus.</summary>
    public void AddProgress(List<int> levelData, int v)
    {
        Exp += v;
        while (Level < levelData.Count && Exp >= levelData[Level])
        {
            Exp -= levelData[Level];
            Level++;
        }
    }

    public bool IsOwned(LevelPassTierType tier) => (Tier & tier) == tier;

    int GetMark(LevelPassTierType tier) => tier switch
    {
        LevelPassTierType.Tier1 => ClaimTier1,
        LevelPassTierType.Tier2 => ClaimTier2,
        LevelPassTierType.Tier3 => ClaimTier3,
        _ => 0,
    };
}
