namespace Game;

/// <summary>Who has struck how hard: a row in the rankings of scarecrows and bosses. The first three have medals.</summary>
public class UI_Scarecrow_Reward : Component
{
    const int Medals = 3;

    Label _rankText = null!, _lvText = null!, _userNameText = null!, _scoreText = null!;
    Image _rankImg = null!, _panel = null!;
    UI_UnitImage _uI_UnitImage = null!;

    protected override void OnCreate()
    {
        (_rankText, _lvText, _userNameText, _scoreText) = (Part<Label>("RankText"), Part<Label>("LvText"), Part<Label>("UserNameText"), Part<Label>("ScoreText"));
        (_rankImg, _panel, _uI_UnitImage) = (Part<Image>("RankImg"), Get<Image>()!, Part<UI_UnitImage>("UnitImage"));

        T Part<T>(string name) where T : Component => Object.FindChild(name)!.Get<T>()!;
    }

    public void SetScarecrowUI(int rank, ScarecrowUserResult result) => Show(rank, result.BestLevel, result.UserName, result.TotalDamageDone, result.SkinInfo);

    public void SetBossUI(int rank, UserDamage damage) => Show(rank, damage.Level, damage.Name, damage.Damage, damage.SkinInfo);

    void Show(int rank, int level, string? name, float damage, SkinInfo? skin)
    {
        (_rankText.Text, _lvText.Text, _userNameText.Text, _scoreText.Text) = ($"{rank}", $"Lv.{level}", name ?? "", $"{damage:N0}");
        _uI_UnitImage.SetTribeUnitInfo(skin);
        SetRank(rank);
    }

    void SetRank(int rank)
    {
        _rankImg.Object.Active = rank <= Medals;
        _rankText.Object.Active = rank > Medals;
        if (rank <= Medals) _rankImg.Sprite = Pictures.GetRankingMedal(rank);
        _panel.Sprite = Pictures.Load<Sprite>($"Rank_Slot_{Math.Clamp(rank, 1, Medals + 1) - 1}");
    }
}
