namespace Game;

/// <summary>The way to the runes.</summary>
public class Altar : Component, IHitCasting;
