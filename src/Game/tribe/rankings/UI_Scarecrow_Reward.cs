namespace Game;

/// <summary>Who has struck how hard: a row in the rankings of scarecrows and bosses. The first three have medals.</summary>
public class UI_Scarecrow_Reward : Component
{
    const int Medals = 3;

    public void SetScarecrowUI(int rank, ScarecrowUserResult result) => Show(rank, result.BestLevel, result.UserName, result.TotalDamageDone, result.SkinInfo);

    public void SetBossUI(int rank, UserDamage damage) => Show(rank, damage.Level, damage.Name, damage.Damage, damage.SkinInfo);

    void Show(int rank, int level, string? name, float damage, SkinInfo? skin)
    {
        Label Text(string part) => Object.FindChild(part)!.Get<Label>()!;

        Text("RankText").Text = $"{rank}";
        Text("LvText").Text = $"Lv.{level}";
        Text("UserNameText").Text = name ?? "";
        Text("ScoreText").Text = $"{damage:N0}";
        Object.GetInChildren<UI_UnitImage>(inactive: true)!.SetTribeUnitInfo(skin);
        SetRank(rank);
    }

    void SetRank(int rank)
    {
        var medal = Object.FindChild("RankImg")!;
        medal.Active = rank <= Medals;
        Object.FindChild("RankText")!.Active = rank > Medals;
        if (medal.Active) medal.Get<Image>()!.Sprite = Pictures.GetRankingMedal(rank);
        Get<Image>()!.Sprite = Pictures.Load<Sprite>($"Rank_Slot_{Math.Clamp(rank, 1, Medals + 1) - 1}");
    }
}
