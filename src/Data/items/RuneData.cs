namespace Game;

/// <summary>One rune of the tables. What it does is listed by its level, from 0; a level may have nothing.</summary>
public class RuneData
{
    public int RuneId { get; set; }
    public string NameKey { get; set; } = "";
    public RuneGrade Grade { get; set; }
    public RuneType RuneType { get; set; }
    public List<int> Pair { get; set; } = [];
    public List<RuneActiveData>?[] Active { get; set; } = new List<RuneActiveData>?[Runes.Levels];
    public List<RunePassiveData>?[] Passive { get; set; } = new List<RunePassiveData>?[Runes.Levels];
    public List<RuneBuffData>?[] Buff { get; set; } = new List<RuneBuffData>?[Runes.Levels];
}

/// <summary>Something that a rune does in battle.</summary>
public class RuneActiveData
{
    public int Level { get; set; }

    // When it is tried, and whether it then happens.
    public RuneActivationTriggerType TriggerType { get; set; }
    public RuneActivationRateType ActivationRateType { get; set; }
    public float? ActivationRate { get; set; }
    public RuneActivationConditionType ActivationConditionType { get; set; }
    public int? ActivationConditionData { get; set; }

    // What happens, and how strong it is.
    public RuneEffectType EffectType { get; set; }
    public RuneTargetType EffectSourceTargetType { get; set; }
    public RuneEffectSourceType EffectSourceType { get; set; }
    public float? EffectValue { get; set; }

    // Whom it hits.
    public RuneTargetTileType TargetTileType { get; set; }
    public RuneTargetType TargetType { get; set; }
    public int? TargetCount { get; set; }
}

/// <summary>What a rune adds all the time.</summary>
public class RunePassiveData
{
    public int Level { get; set; }
    public RuneBuffType PassiveType { get; set; }
    public RuneValueType ValueType { get; set; }
    public float Value { get; set; }
}

/// <summary>What a rune adds for a while.</summary>
public class RuneBuffData
{
    public int Level { get; set; }
    public RuneBuffConditionType EndConditionType { get; set; }
    public float? EndConditionValue { get; set; }
    public RuneBuffType BuffType { get; set; }
    public RuneValueType ValueType { get; set; }
    public float? Value { get; set; }
}
