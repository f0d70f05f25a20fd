namespace Game;

public static partial class Define
{
    /// <summary>Scenes, loaded by these names.</summary>
    public enum Scene
    {
        Unknown, Loading, Game,
    }

    /// <summary>Modes of play, each with its own view and music.</summary>
    public enum PlayType
    {
        Home, Field, MutantRaid, Adventure, Tribe, PostApocalypse,
    }

    /// <summary>Channels that sounds play on; the last member counts them.</summary>
    public enum Sound
    {
        Effect0, Effect1, Effect2, Effect3, Effect4, Bgm, MaxCount,
    }

    /// <summary>What a control can listen to.</summary>
    public enum UIEvent
    {
        Click, Drag,
    }

    /// <summary>Particle effects.</summary>
    public enum EffectType
    {
        Loved, Hunt, WarningEffect, Hit, Resurrection, MutationFeverEffect, BubbleExplosion, CoolTimeFeverEffect,
        TribeBuildParticle, ClawProjectileParticle, MetalProjectileParticle, SpawnParticle,
        HitStructureStoneParticle, HitStructureWoodParticle, DestroyStructureStoneParticle,
        DestroyStructureWoodParticle, BossHit,
    }

    /// <summary>What a creature on screen stands for.</summary>
    public enum ZorvikBaseType
    {
        Unit, HuntingUnit, BattleUnit, MutantBattleUnit, TribeUnitGroup, PostApocalypseUnitGroup,
    }
}
