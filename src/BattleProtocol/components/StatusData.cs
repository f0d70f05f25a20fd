/*
 * Holds twelve stats as separate keyed properties for the message, and offers them by RuneBuffType
 * through the indexer so that code can loop over them. Reset and Clone walk All and go through
 * that indexer, so neither names a stat. The indexer gives a missing stat a fresh zero and stores
 * it, which means that even reading can change the object.
 */
using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>The twelve stats of whoever fights.</summary>
[MessagePackObject]
public class StatusData
{
    [Key(0)] public PercentageValue? Hp { get; set; } = new();
    [Key(1)] public PercentageValue? Damage { get; set; } = new();
    [Key(2)] public PercentageValue? Speed { get; set; } = new();
    [Key(3)] public PercentageValue? CriticalRate { get; set; } = new();
    [Key(4)] public PercentageValue? CriticalDamage { get; set; } = new();
    [Key(5)] public PercentageValue? Reduction { get; set; } = new();
    [Key(6)] public PercentageValue? BossReduction { get; set; } = new();
    [Key(7)] public PercentageValue? BossDamage { get; set; } = new();
    [Key(8)] public PercentageValue? StructureReduction { get; set; } = new();
    [Key(9)] public PercentageValue? StructureDamage { get; set; } = new();
    [Key(10)] public PercentageValue? UnitReduction { get; set; } = new();
    [Key(11)] public PercentageValue? UnitDamage { get; set; } = new();

    /// <summary>
    /// Taken from the enum itself, so a new RuneBuffType joins Reset and Clone unasked; without an
    /// arm for it in the indexer, both would throw.
    /// </summary>
    static RuneBuffType[] All { get; } = Enum.GetValues<RuneBuffType>();

    /// <summary>The stat that a buff changes. One that was left out of a message counts as zero.</summary>
    [IgnoreMember]
    public PercentageValue this[RuneBuffType type]
    {
        // The new value is kept in the property, not just returned; otherwise Reset would write to
        // an object that is then lost.
        get => type switch
        {
            RuneBuffType.Hp => Hp ??= new(),
            RuneBuffType.Damage => Damage ??= new(),
            RuneBuffType.Speed => Speed ??= new(),
            RuneBuffType.CriticalRate => CriticalRate ??= new(),
            RuneBuffType.CriticalDamage => CriticalDamage ??= new(),
            RuneBuffType.Reduction => Reduction ??= new(),
            RuneBuffType.BossReduction => BossReduction ??= new(),
            RuneBuffType.BossDamage => BossDamage ??= new(),
            RuneBuffType.StructureReduction => StructureReduction ??= new(),
            RuneBuffType.StructureDamage => StructureDamage ??= new(),
            RuneBuffType.UnitReduction => UnitReduction ??= new(),
            RuneBuffType.UnitDamage => UnitDamage ??= new(),
            _ => throw new ArgumentOutOfRangeException(nameof(type)),
        };
        // The discard only lets a switch expression serve as a statement; the assignment happens
        // inside the chosen arm.
        set => _ = type switch
        {
            RuneBuffType.Hp => Hp = value,
            RuneBuffType.Damage => Damage = value,
            RuneBuffType.Speed => Speed = value,
            RuneBuffType.CriticalRate => CriticalRate = value,
            RuneBuffType.CriticalDamage => CriticalDamage = value,
            RuneBuffType.Reduction => Reduction = value,
            RuneBuffType.BossReduction => BossReduction = value,
            RuneBuffType.BossDamage => BossDamage = value,
            RuneBuffType.StructureReduction => StructureReduction = value,
            RuneBuffType.StructureDamage => StructureDamage = value,
            RuneBuffType.UnitReduction => UnitReduction = value,
            RuneBuffType.UnitDamage => UnitDamage = value,
            _ => throw new ArgumentOutOfRangeException(nameof(type)),
        };
    }

    public void Reset()
    {
        // Zeroes the values in place, so whoever holds one of these PercentageValue objects sees
        // the zero too.
        foreach (var type in All) (this[type].Value, this[type].Percentage) = (0, 0);
    }

    public virtual StatusData Clone()
    {
        var copy = new StatusData();
        // The copy gets a new PercentageValue per stat, so changing it leaves the source alone;
        // copying the references would tie the two together.
        foreach (var type in All) copy[type] = new(this[type].Value, this[type].Percentage);
        return copy;
    }
}
