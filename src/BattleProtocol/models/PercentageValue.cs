using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>One stat: an amount and what is added to it, as a share.</summary>
[MessagePackObject]
public class PercentageValue
{
    public PercentageValue() { }

    [SerializationConstructor]
    public PercentageValue(float value, float percentage) => (Value, Percentage) = (value, percentage);

    [Key(0)] public float Value { get; set; }

    /// <summary>0.15 are 15 %.</summary>
    [Key(1)] public float Percentage { get; set; }

    public float Get()
    {
        // One step after the other: computed in one go, 100 and 29 % could make 128.
        var share = Percentage + 1;
        return Value * share;
    }

    /// <summary>Of a value that is itself a share, such as that of lucky hits: both halves count alike.</summary>
    public float GetShare() => Value + Percentage;

    public int GetInt() => ToInt(Get());

    public int GetIntValue() => ToInt(Value);

    /// <summary>The whole number that players see. Both sides must agree on it, also for what is no number.</summary>
    public static int ToInt(float value) => float.IsPositiveInfinity(value) ? int.MinValue : (int)value;

    public override string ToString() => $"{Percentage * 100:F2}% + {Value:F2}";
}
