namespace Game;

/// <summary>Who has struck how hard: a row in the rankings of scarecrows and bosses. The first three have medals.</summary>
public class UI_Scarecrow_Reward : Component
{
    const int Medals = 3;

    /// <summary>Of the lines between its parts: for the three medals, and for everybody else.</summary>
    static readonly Color[] LineColors = [Color.Parse("#E9A44E"), Color.Parse("#598CBE"), Color.Parse("#B26A42"), Color.Parse("#A7B2C6")];

    /// <summary>The row itself: for the three medals, and for everybody else.</summary>
    [FromTemplate] Sprite? _rank1, _rank2, _rank3, _rank4;

    Label _rankText = null!, _lvText = null!, _userNameText = null!, _scoreText = null!;
    Image _rankImg = null!, _panel = null!, _line1 = null!, _line2 = null!, _line3 = null!;
    UI_UnitImage _uI_UnitImage = null!;

    protected override void OnCreate()
    {
        (_rankText, _lvText) = (Part<Label>("RankText"), Part<Label>("LvText"));
        (_userNameText, _scoreText) = (Part<Label>("UserNameText"), Part<Label>("ScoreText"));
        (_rankImg, _panel, _uI_UnitImage) = (Part<Image>("RankImg"), Get<Image>()!, Part<UI_UnitImage>("UnitImage"));

        (_line1, _line2, _line3) = (Part<Image>("Line1"), Part<Image>("Line2"), Part<Image>("Line3"));
    }

    public void SetScarecrowUI(int rank, ScarecrowUserResult result) => Show(rank, result.BestLevel, result.UserName, result.TotalDamageDone, result.SkinInfo);

    public void SetBossUI(int rank, UserDamage damage) => Show(rank, damage.Level, damage.Name, damage.Damage, damage.SkinInfo);

    void Show(int rank, int level, string? name, float damage, SkinInfo? skin)
    {
        (_rankText.Text, _lvText.Text, _userNameText.Text, _scoreText.Text) = ($"{rank}", $"Lv{level}", name ?? "", $"{damage:N0}");
        _uI_UnitImage.SetTribeUnitInfo(skin);
        SetRank(rank);
    }

    void SetRank(int rank)
    {
        _rankImg.Object.Active = rank <= Medals;
        _rankText.Object.Active = rank > Medals;
        if (rank <= Medals) _rankImg.Sprite = Pictures.GetRankingMedal(rank);
        _panel.Sprite = rank switch { <= 1 => _rank1, 2 => _rank2, 3 => _rank3, _ => _rank4 };
        LineColor(rank);
    }

    void LineColor(int rank) => _line1.Color = _line2.Color = _line3.Color = LineColors[rank is >= 1 and <= Medals ? rank - 1 : Medals];
}
