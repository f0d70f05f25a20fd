namespace Game;

/// <summary>Stands where the next nest can be built.</summary>
public class PlusNest : Component, IHitCasting;
