namespace Game;

/// <summary>What an arrow at home points at.</summary>
public enum HomePingType { Loot, DailySupply }
