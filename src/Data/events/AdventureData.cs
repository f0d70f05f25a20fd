namespace Game;

/// <summary>The rules of the adventure event's tile game.</summary>
public class AdventureData
{
    /// <summary>Equal tiles leave in groups; helpers are counted by kind and game.</summary>
    public const int ITEM_QUEST_ID = 1, ScoreOfTile = 10, Group = 3, MostHelpers = 4;

    /// <summary>By stage.</summary>
    public int[] TripleTileMaxTiles { get; set; } = [];
    public int TripleTileMaxStage { get; set; }

    /// <summary>Of a cleared board.</summary>
    public int FullScore(int stage) => ScoreOfTile * TripleTileMaxTiles[stage];

    /// <summary>Tries at the last stage; further ones cost.</summary>
    public int FinalTryMaxCount { get; set; }
    public int ExceedFinalTryMaxCost { get; set; }

    public int DailyGetCoinCount { get; set; }
    public int MaxRefreshCount { get; set; }
    public int DefaultRefreshCost { get; set; }
}
