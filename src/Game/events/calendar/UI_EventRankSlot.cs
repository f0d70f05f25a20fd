using System.Globalization;

namespace Game;

/// <summary>A player in the ranking of an event, in the colours of the medal that the place brings.</summary>
public class UI_EventRankSlot : Component
{
    const int Others = 3, Own = 4;

    Image _panel = null!;

    public Label NameText { get; set; } = null!;
    public UI_UnitImage UnitImage { get; set; } = null!;

    /// <summary>Its children are places for badges.</summary>
    public SceneObject BadgeContent { get; set; } = null!;
    public Label TribeTagText { get; set; } = null!;
    public UI_TribeSymbol TribeSymbol { get; set; } = null!;
    public Label RankText { get; set; } = null!;
    public Label TopRankText { get; set; } = null!;

    /// <summary>Says that there is no rank yet.</summary>
    public Label NoRankText { get; set; } = null!;
    public Label ScoreTitleText { get; set; } = null!;
    public Label ScoreText { get; set; } = null!;
    public Image RankBadgeImage { get; set; } = null!;
    public Image[] Lines { get; set; } = [];

    /// <summary>Of the three best medals, of the others, and of oneself.</summary>
    public Color[] LineColors { get; set; } = [];

    protected override void OnCreate()
    {
        _panel = Get<Image>()!;
        NameText.IsPlain = TribeTagText.IsPlain = true;
    }

    public void Init(UserRanking user, EventType type)
    {
        var place = DataRepository.Event.GetEventInValid(type) is { } running && user.Rank > 0
            ? DataRepository.Event.GetRankReward(running.Id, user.Rank)
            : null;
        var style = place?.Medal is { } medal ? Math.Min((int)medal.Tier, Others) : Others;
        NameText.Text = user.UserName;
        TribeTagText.Object.Active = !string.IsNullOrEmpty(user.TribeTag);
        TribeTagText.Text = $"[{user.TribeTag}]";
        TribeSymbol.Object.Active = user.TribeSymbol != null;
        if (user.TribeSymbol != null) TribeSymbol.SetSymbolData(user.TribeSymbol);
        ShowRank(user.Rank, style);
        ScoreText.Text = user.Score.ToString("#,##0", CultureInfo.InvariantCulture);
        ScoreTitleText.SayWords(Words.GetEventScoreTitle(type));
        _panel.Sprite = Pictures.Load<Sprite>($"Rank_Slot_{style}");
        foreach (var line in Lines) line.Color = LineColors[user.UserId == Me.Id ? Own : style];
        RankBadgeImage.Object.Active = place?.Medal != null;
        if (place?.Medal is { } won) RankBadgeImage.Sprite = Pictures.GetMedalData(won.Type)?.GetIcon((int)won.Tier);
        ShowBadges(user.Medals);
        UnitImage.SetUnitInfo(user.Zorvik);
        Get<Button>()?.AddButtonEvent(() => UserProfile_Popup.Open(user.UserId, null), sound: false);
    }

    void ShowRank(int rank, int style)
    {
        var isTop = style < Others && rank > 0;
        (TopRankText.Object.Active, RankText.Object.Active, NoRankText.Object.Active) = (isTop, !isTop && rank > 0, rank < 1);
        TopRankText.Text = RankText.Text = $"{rank}";
        if (isTop) TopRankText.CornerColors = RankColors.Of(style);
    }

    void ShowBadges(List<Medal>? medals)
    {
        foreach (var (i, place) in BadgeContent.Children.Index())
        {
            place.Active = i < (medals?.Count ?? 0);
            if (place.Active) place.Get<Image>()!.Sprite = Pictures.GetMedalData(medals![i].Type)?.GetIcon((int)medals[i].Tier);
        }
    }
}
