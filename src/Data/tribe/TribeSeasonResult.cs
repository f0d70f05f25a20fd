namespace Game;

/// <summary>How a tribe has done in a season. Each member hears of it once.</summary>
public class TribeSeasonResult
{
    public int Rank { get; set; }
    public int Points { get; set; }

    /// <summary>What the prize of this member is for. Older results have the rank alone.</summary>
    public int Place { get => field == 0 ? Rank : field; set; }

    /// <summary>The animated egg of that season.</summary>
    public Define.EggType Egg { get; set; }
}
