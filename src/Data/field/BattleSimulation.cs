namespace Game;

/// <summary>A battle as the server worked it out; the field plays it back.</summary>
public class BattleSimulation
{
    /// <summary>Who is struck, blow by blow.</summary>
    public List<int> BattleData { get; set; } = [];
    public BattleResultData BattleResult { get; set; } = new();

    /// <summary>What the opponents had taken before it. When that changes, the battle no longer holds.</summary>
    public int BattleHurt { get; set; }
}

/// <summary>What a battle cost both sides: first the player's, then the opponents.</summary>
public class BattleResultData
{
    public int[] FirstUnitHurts { get; set; } = [];
    public int FirstUnitDeadCount { get; set; }
    public int FirstUnitHurtCount { get; set; }
    public int FirstUnitGainBones { get; set; }
    public int[] SecondUnitHurts { get; set; } = [];
    public int SecondUnitDeadCount { get; set; }
    public int SecondUnitHurtCount { get; set; }
    public int SecondUnitGainBones { get; set; }
}
