namespace Game;

public enum BoardRewardEventTileType
{
    Start = 0,
    Resource = 1,
    CoinNormal = 2,
    CoinJackpot = 3,
    Multiply = 4,
    Bank = 5,
}

/// <summary>The dice board and what its tiles give.</summary>
public class BoardRewardData
{
    /// <summary>The quest that pays in golden dice.</summary>
    public const int GOLDDICE_QUEST_ID = 1100;

    /// <summary>Of a die.</summary>
    public const int Faces = 6;

    /// <summary>After so many rounds the bank pays out all that is in it.</summary>
    public const int RoundsToPayout = 4;

    public Item[] ResourceTileItems { get; set; } = [];

    /// <summary>Grows with each visit of the tile.</summary>
    public int[] CoinNormalTile { get; set; } = [];
    public Item[] CoinJackpotTile { get; set; } = [];
    public int MultiplyTile { get; set; }

    /// <summary>Dice that everybody begins with.</summary>
    public int StartDice { get; set; }
    public int StartTileBonus { get; set; }
    public int BankTileBonus { get; set; }

    /// <summary>By position, from 0 at the start.</summary>
    public Dictionary<int, BoardRewardEventTileType> BoardEventTileDatas { get; set; } = [];
}
