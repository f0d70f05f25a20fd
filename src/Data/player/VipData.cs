using Newtonsoft.Json;

namespace Game;

/// <summary>The player's standing as a patron.</summary>
public class VipData
{
    const int LevelsPerTier = 3;
    const int LastTier = 3;
    public const int LastLevel = 12;

    public int Level { get; set; }
    public int Exp { get; set; }
    public int ShopExp { get; set; }
    [Granted] public DateTimeOffset UntilTime { get; set; }
    public bool Show { get; set; }
    public List<VipItemPurchase> Purchase { get; set; } = [];

    [JsonIgnore]
    public bool IsApply => UntilTime > TimeManager.CurrentTime;

    /// <summary>Points raise nothing any more.</summary>
    [JsonIgnore]
    public bool IsHighest => Level >= LastLevel;

    [JsonIgnore]
    public int Tier => TierOf(Level);

    /// <summary>Three levels look alike; the first tier has one more.</summary>
    public static int TierOf(int level) => Math.Clamp((level - 1) / LevelsPerTier, 0, LastTier);

    /// <summary>Experience only grows, and the level follows it.</summary>
    public void Gain(int exp)
    {
        Exp += exp;
        var goals = DataRepository.Instance.ConstantsData.VipExp;
        while (Level < LastLevel && Level + 1 < goals.Count && Exp >= goals[Level + 1]) Level++;
    }

    /// <summary>What this level brings, while it applies.</summary>
    [JsonIgnore]
    public VipEffect Effect => DataRepository.Instance.ConstantsData.VipEffects.ElementAtOrDefault(Level) ?? new();

    [JsonIgnore]
    public bool HasGrowthBoost => Effect.GrowthBoost > 0;

    [JsonIgnore]
    public bool HasMatingBoost => Effect.MatingBoost > 0;

    [JsonIgnore]
    public bool HasIncubatingBoost => Effect.IncubatingBoost > 0;

    [JsonIgnore]
    public bool HasHpBoost => Effect.HpBoost > 0;

    [JsonIgnore]
    public bool HasDamageBoost => Effect.DamageBoost > 0;

    [JsonIgnore]
    public bool HasGroupBonus => Effect.GroupBonus > 0;

    [JsonIgnore]
    public bool HasDefenceGroupBonus => Effect.DefenceGroupBonus > 0;
}
