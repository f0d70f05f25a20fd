namespace Game;

/// <summary>What an arrow at home leads to.</summary>
public enum HomePingType { DailySupply = 0 }
