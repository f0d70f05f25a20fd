namespace Game;

/// <summary>Marks the place where the badges on show stand.</summary>
public class UI_RepresentativeBadgesBeacon : Component;
