namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>The moments at which a rune may fire.</summary>
[Flags]
public enum RuneActivationTriggerType
{
    None = 0,
    OnAttack = 1,
    OnHit = 2,
    OnSummon = 4,
    OnDeath = 8,
    OnKill = 16,
    OnMoveEnd = 32,
}
