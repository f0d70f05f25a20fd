using Newtonsoft.Json;

namespace Game;

/// <summary>One creature, as the server keeps it.</summary>
public class UnitInfo
{
    const FeverEffectType MatingBoosts = FeverEffectType.Mating_Fever | FeverEffectType.Mating_Nest
        | FeverEffectType.Mating_VIP | FeverEffectType.Mating_Tower;
    const FeverEffectType Pheromones = FeverEffectType.Mating_Pheromone | FeverEffectType.Mutation_Pheromone;
    const FeverEffectType VipBoosts = FeverEffectType.Growth_VIP | FeverEffectType.Mating_VIP | FeverEffectType.Incubating_VIP;
    const FeverEffectType TowerBoosts =
        FeverEffectType.Growth_Tower | FeverEffectType.Mating_Tower | FeverEffectType.Incubating_Tower;

    public int Id { get; set; }
    public string Name { get; set; } = "";

    /// <summary>The boosts that it was bred with.</summary>
    public FeverEffectType FeverEffect { get; set; }
    public Status Status { get; set; } = new();

    /// <summary>Null when there is nothing left to grow.</summary>
    public Growth? Growth { get; set; } = new();

    /// <summary>When it can breed again.</summary>
    public DateTimeOffset CanActionTime { get; set; }

    /// <summary>Until when a dead creature can come back.</summary>
    [Granted] public DateTimeOffset? RevivableTime { get; set; }

    /// <summary>The player's own group.</summary>
    public int Tag { get; set; }
    public Define.CharacterRevive ReviveCount { get; set; }

    [JsonIgnore]
    public bool IsMatingBoost => (FeverEffect & MatingBoosts) != 0;

    [JsonIgnore]
    public bool IsMutationBoost => (FeverEffect & FeverEffectType.Mutation_Nest) != 0;

    [JsonIgnore]
    public bool IsPheromone => (FeverEffect & Pheromones) != 0;

    [JsonIgnore]
    public bool IsVip => (FeverEffect & VipBoosts) != 0;

    [JsonIgnore]
    public bool IsTower => (FeverEffect & TowerBoosts) != 0;

    [JsonIgnore]
    public bool IsGrowthCompleted => Growth is null or { Completed: true };

    public int GetLevel() => Status.Level;

    /// <summary>Seconds of rest after breeding.</summary>
    public int GetNeedCoolDown() => GetNeedGrowthTime(GetLevel());

    /// <summary>Seconds from hatching to grown up.</summary>
    public int GetNeedGrowthTime() => GetNeedGrowthTime(GetLevel());

    /// <summary>Breeding, hatching and growing take equally long at one level.</summary>
    public static int GetNeedGrowthTime(int level) =>
        DataRepository.Instance.ConstantsData.DefaultCoolTime + (level < 4 ? 0 : level * (level - 3) / 28);

    /// <summary>Seconds until it can breed again.</summary>
    public int GetRemainingCoolDown() => TimeManager.SecondsUntil(CanActionTime);

    /// <summary>Seconds of rest that would be left, had it started to breed at this time in a nest of this level.</summary>
    public int GetRemainingCoolDownPreview(User player, DateTimeOffset baseTime, int nestLevel)
    {
        var factor = player.Fever.IsFever(Define.FeverType.CoolTime) ? 0.5f : 1;
        if (player.Vip.IsApply) factor *= 1 - player.Vip.Effect.MatingBoost;
        factor *= 1 - FieldTowers.HelpOf(TribeStructureType.BreedingBuffTower, player);
        var rest = factor * ((1 - 0.02f * nestLevel) * GetNeedCoolDown());
        return TimeManager.ToSeconds(rest - (TimeManager.CurrentTime - baseTime).TotalSeconds);
    }

    /// <summary>Seconds until it is unhurt.</summary>
    public int GetHealTime(User player) =>
        player.Fever.IsFever(Define.FeverType.Recovery) ? Status.Hurt / 2 : Status.Hurt;

    public bool IsRevivable() =>
        ReviveCount != Define.CharacterRevive.AllUsed && RevivableTime > TimeManager.CurrentTime;

    /// <summary>Food that wakes it up: as much as it took to grow.</summary>
    public int GetRevivalCost() => GetNeedGrowthTime();

    /// <summary>Seconds in which it can still come back.</summary>
    public int GetRevivableTime() => RevivableTime is { } until ? TimeManager.SecondsUntil(until) : 0;

    /// <summary>Seconds of growth that nobody has eaten yet.</summary>
    public int GetRemainingGrowthTime() =>
        Growth is null ? 0 : Math.Max(0, GetNeedGrowthTime() + Growth.GetHunger() - Growth.Consumption - Growth.LastFeeding);

    /// <summary>Seconds of growth for which there is no food yet.</summary>
    public int GetRemainingTime_Simple() =>
        Growth is null ? 0 : Math.Max(0, GetNeedGrowthTime() - Growth.Consumption - Growth.LastFeeding);
}
