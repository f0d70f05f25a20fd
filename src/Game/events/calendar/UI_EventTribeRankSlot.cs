using System.Globalization;

namespace Game;

/// <summary>A tribe in the ranking of an event. A tap shows its card.</summary>
public class UI_EventTribeRankSlot : Component
{
    const int Others = 3;

    Label _T_tribeNameText = null!, _rankText = null!, _topRankText = null!, _pointText = null!, _pointTitleText = null!;
    Image _rankBadgeImage = null!, _panel = null!;
    UI_TribeSymbol _symbol = null!;
    string _tribeId = "";

    public Image[] LineImages { get; set; } = [];

    /// <summary>Of the first three places and of all others.</summary>
    public Color[] LineColors { get; set; } = [];

    protected override void OnCreate()
    {
        (_T_tribeNameText, _pointText, _pointTitleText) = (Part<Label>("T_TribeNameText"), Part<Label>("PointText"), Part<Label>("PointTitleText"));
        (_rankText, _topRankText) = (Part<Label>("RankText"), Part<Label>("TopRankText"));
        _rankBadgeImage = Part<Image>("RankBadgeImage");
        _symbol = Part<UI_TribeSymbol>("TribeSymbol");
        _panel = Get<Image>()!;
        Get<Button>()?.AddButtonEvent(ShowTribeInfo);
    }

    public void InitTribeData(TribeRanking row, Event? named)
    {
        _tribeId = row.TribeId;
        _T_tribeNameText.Object.Active = row.Symbol != null;
        _T_tribeNameText.Text = $"<size=42>[{TextUtils.Unmarked(row.Tag)}]</size><br>{TextUtils.Unmarked(row.Name)}";
        _pointText.Text = row.Score.ToString("#,##0", CultureInfo.InvariantCulture);
        _pointTitleText.SayWords(named == null ? "" : Words.GetEventScoreTitle(named.Type));
        var medal = named != null && row.Rank > 0 ? DataRepository.Event.GetTribeRankReward(named.Id, row.Rank)?.Medal : null;
        _rankBadgeImage.Object.Active = medal != null;
        if (medal != null) _rankBadgeImage.Sprite = Pictures.GetMedalData(medal.Type)?.GetIcon((int)medal.Tier);
        ShowRank(row.Rank);
        _symbol.SetSymbolData(row.Symbol);
    }

    void ShowRank(int rank)
    {
        var style = rank is >= 1 and <= Others ? rank - 1 : Others;
        (_topRankText.Object.Active, _rankText.Object.Active) = (style < Others, style == Others);
        (_topRankText.Text, _rankText.Text) = ($"{rank}", rank == 0 ? "-" : $"{rank}");
        if (style < Others) _topRankText.CornerColors = RankColors.Of(style);
        _panel.Sprite = Pictures.Load<Sprite>($"Rank_Slot_{style}");
        foreach (var line in LineImages) line.Color = LineColors[style];
    }

    void ShowTribeInfo() => UserProfile_Popup.OpenTribe(_tribeId, null, null);
}
