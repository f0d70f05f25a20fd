using System.Runtime.CompilerServices;
using Newtonsoft.Json;

namespace Game;

/// <summary>What a creature can do, and how it looks.</summary>
public class Status
{
    /// <summary>Hit points of a creature that inherited none.</summary>
    public static int HpModifier => 10;

    public int Hp { get; set; } = HpModifier;
    public int Damage { get; set; } = 1;
    public int Speed { get; set; } = 1;

    /// <summary>Damage taken.</summary>
    public int Hurt { get; set; }

    /// <summary>Up to when healing has been counted.</summary>
    public DateTimeOffset HealTime { get; set; }
    public Skin Skin { get; set; } = new();

    [JsonIgnore]
    public int Level => Damage + Speed + (int)(Hp * 0.1f);

    public string GetLevelString() => $"Lv{Level}";

    public int GetCurrentHp() => Hp - Hurt;

    public bool IsDead() => Hurt >= Hp;

    public bool IsHurt() => Hurt > 0;

    public void Hit(int damage) => Hurt += Math.Min(damage, GetCurrentHp());

    /// <summary>A blow that cannot kill. Says whether the creature would have survived it anyway.</summary>
    public bool SafeHit(int damage)
    {
        var survives = damage < GetCurrentHp();
        Hit(survives ? damage : GetCurrentHp() - 1);
        return survives;
    }

    public void Heal(int amount)
    {
        if (!IsHurt()) return;
        Hurt -= Math.Min(amount, Hurt);
        HealTime = TimeManager.CurrentTime;
    }

    /// <summary>Equally strong. Wounds and looks do not count.</summary>
    public static bool operator ==(Status? one, Status? other) =>
        one is null || other is null
            ? one is null && other is null
            : one.Hp == other.Hp && one.Damage == other.Damage && one.Speed == other.Speed;

    public static bool operator !=(Status? one, Status? other) => !(one == other);

    // Two equally strong creatures are still two.
    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);
}
