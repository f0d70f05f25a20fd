using System.Globalization;

namespace Game;

/// <summary>One place in a ranking. The first three stand out.</summary>
public abstract class UI_RankSlot : UI_Base
{
    protected const int MyStyle = 6;

    const int NoRank = 9999;

    static readonly Color[] _medalColors = [Color.Parse("#E5D10C"), Color.Parse("#ACFDFF"), Color.Parse("#E79877")];

    public List<Image> lines { get; set; } = [];

    /// <summary>By the style of the row.</summary>
    public List<Color> lineColors { get; set; } = [];

    protected static string Number(double score) => score.ToString("N0", CultureInfo.InvariantCulture);

    protected void ShowRank(int rank, bool isMine, Label text, Image marker, Image frame)
    {
        var style = rank switch { 1 => 0, 2 => 1, 3 => 2, _ when isMine => MyStyle, >= 4 and <= 20 => 3, >= 21 and <= 50 => 4, _ => 5 };
        text.Text = rank is 0 or NoRank ? "-" : $"{rank}";
        text.Color = style < _medalColors.Length ? _medalColors[style] : Color.White;
        Get<Image>()!.Sprite = Pictures.Load<Sprite>(style == MyStyle ? "Rank_Slot_My2" : $"Rank_Slot_{style}");
        foreach (var line in lines) line.Color = lineColors[style];
        marker.Object.Active = style < _medalColors.Length;
        frame.Object.Active = !marker.Object.Active;
        if (marker.Object.Active) marker.Sprite = Pictures.GetRankingMedal(rank);
    }
}
