namespace Game;

/// <summary>The rules of the adventure event's tile game.</summary>
public class AdventureData
{
    public const int ITEM_QUEST_ID = 1, ScoreOfTile = 10;

    /// <summary>So many equal tiles leave the board together.</summary>
    public const int TilesOfGroup = 3;

    /// <summary>So often each kind of helper can be used in one game.</summary>
    public const int MostHelpers = 4;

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

    /// <summary>Gold tickets for another share of golden prey: each time twice as many.</summary>
    public int GetRefreshCost(Map map) => DefaultRefreshCost << map.DailyCoinRefresh;
}
