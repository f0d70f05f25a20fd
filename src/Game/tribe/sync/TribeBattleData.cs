namespace Game;

/// <summary>A blow whose number waits for the effect of a rune to land.</summary>
public sealed record TribeBattleData(TribeUnitGroup? Attacker, TribeUnitGroup? Defender, TribeFieldBoss? DefenderBoss, BattleParameter Parameter);
