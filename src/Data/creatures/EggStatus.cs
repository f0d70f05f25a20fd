namespace Game;

/// <summary>One egg and the creature in it.</summary>
public class EggStatus
{
    public int Id { get; set; }
    public UnitInfo UnitInfo { get; set; } = new();
    public Mutation Mutation { get; set; } = new(0);

    /// <summary>Place in <see cref="Define.EggGlowColors"/>, or -1.</summary>
    public int GlowLevel { get; set; } = -1;
    public Define.EggType SpecialEgg { get; set; }

    /// <summary>The first day of the calendar while it is not being hatched.</summary>
    public DateTimeOffset StartIncubateTime { get; set; }
    public DateTimeOffset CreatedTime { get; set; }
    public FeverEffectType FeverEffect { get; set; }

    /// <summary>Seconds that boosts have saved.</summary>
    public int BoostValue { get; set; }
    public int ParentId_1 { get; set; }
    public int ParentId_2 { get; set; }

    /// <summary>Seconds in the incubator. The levels won by mutation cost no time.</summary>
    public int GetNeedTime() => UnitInfo.GetNeedGrowthTime(UnitInfo.GetLevel() - Mutation.StatValue);

    /// <summary>Seconds until it hatches.</summary>
    public int GetRemainingTime() =>
        StartIncubateTime == DateTimeOffset.MinValue
            ? 0
            : TimeManager.ToSeconds(GetNeedTime() - (TimeManager.CurrentTime - StartIncubateTime).TotalSeconds - BoostValue);

    public bool IsParent(int id) => id == ParentId_1 || id == ParentId_2;
}
