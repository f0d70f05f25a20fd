namespace Engine;

/// <summary>Covers what grows or shrinks for a moment. A finger that comes down on it meanwhile touches what lies there afterwards.</summary>
public sealed class Settling : Component;
