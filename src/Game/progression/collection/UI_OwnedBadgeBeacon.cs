namespace Game;

/// <summary>Marks the place where the badges that a player owns are shown.</summary>
public class UI_OwnedBadgeBeacon : Component;
