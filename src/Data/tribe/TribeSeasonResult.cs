namespace Game;

/// <summary>How a tribe has done in a season. Each member hears of it once.</summary>
public class TribeSeasonResult
{
    public int Rank { get; set; }
    public int Points { get; set; }

    /// <summary>The animated egg of that season.</summary>
    public Define.EggType Egg { get; set; }
}
