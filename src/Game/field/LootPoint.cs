namespace Game;

/// <summary>A place to loot.</summary>
public class LootPoint : Component, IHitCasting;
