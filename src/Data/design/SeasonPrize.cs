namespace Game;

/// <summary>What some places of a tribe bring each member when the season ends.</summary>
public class SeasonPrize
{
    public int LastPlace { get; set; } = int.MaxValue;

    /// <summary>Eggs of the season, which come before the other things.</summary>
    public int SeasonEggs { get; set; }

    public List<Item> Items { get; set; } = [];
}
