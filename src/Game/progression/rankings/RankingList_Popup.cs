namespace Game;

/// <summary>The players of one ranking.</summary>
public class RankingList_Popup : RankingList<Define.RankingType, UserRanking>
{
    public enum Texts { Title, FirstUserName }
    public enum Buttons { BGExitBtn, ExitBtn }
    public enum Images { TouchGuard, LoadingImage, FirstRankPlag }
    public enum Transforms { MyRanking }

    UI_UnitImage firstRankingUnit = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        firstRankingUnit = Part<UI_UnitImage>("FirstUnitImage");
    }

    protected override NetworkRequest Fetch(Define.RankingType type) => Api.GetLeaderBoard(type);

    protected override void ShowTitle()
    {
        GetTextMesh(Texts.Title).Say($"rankingprofile_{currentType}");
        GetImage(Images.FirstRankPlag).Sprite = Pictures.GetRankingPlag(Constants.rankingSortType.GetValueOrDefault(currentType));
    }

    protected override void ShowFirst(UserRanking? first)
    {
        firstRankingUnit.Object.Active = GetTextMesh(Texts.FirstUserName).Object.Active = first != null;
        if (first == null) return;
        firstRankingUnit.SetUnitInfo(first.Zorvik);
        GetTextMesh(Texts.FirstUserName).Text = first.UserName;
    }

    protected override void Fill(SceneObject row, UserRanking ranking) =>
        row.Get<UI_RankPersonalSlot>()!.Setting(currentType, ranking, false, () => KeepGuard(true), () => KeepGuard(false));

    protected override void SetMyRank()
    {
        var rank = Current?.Rows.Find(row => row.UserId == Me.Id)?.Rank ?? Current?.MyRank ?? 0;
        MyRow.Get<UI_RankPersonalSlot>()!.Setting(currentType, UserRanking.OfMe(rank, Current?.Score ?? 0), true, () => KeepGuard(true),
            () => KeepGuard(false));
    }
}
