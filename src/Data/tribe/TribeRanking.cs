namespace Game;

/// <summary>One tribe in a ranking.</summary>
public class TribeRanking
{
    public int Rank { get; set; }
    public string TribeId { get; set; } = "";
    public string Name { get; set; } = "";
    public string Tag { get; set; } = "";
    public TribeSymbolData Symbol { get; set; } = new();
    public double Score { get; set; }
}
