namespace Game;

/// <summary>The tribes of one ranking.</summary>
public class RankingTribeList_Popup : RankingList<Define.TribeLeaderBoardType, TribeRanking>
{
    public enum Texts { Title, FirstTribeName, TagName }
    public enum Buttons { BGExitBtn, ExitBtn }
    public enum Images { TouchGuard, LoadingImage, FirstRankPlag }
    public enum Transforms { MyRanking }

    UI_TribeSymbol firstRankingSymbol = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        firstRankingSymbol = Object.GetInChildren<UI_TribeSymbol>(inactive: true)!;
    }

    protected override NetworkRequest Fetch(Define.TribeLeaderBoardType type) => Api.GetTribeLeaderBoard(type, Me.TribeId ?? "");

    protected override void ShowTitle()
    {
        var title = Words.GetText($"rankingprofiletribe_{currentType}");
        if (Constants.rankingTribeThema.TryGetValue(currentType, out var season)) title += $"<br><size=80%>({Words.GetText($"season_{season}")})</size>";
        GetTextMesh(Texts.Title).Text = title;
        GetImage(Images.FirstRankPlag).Sprite = UIManager.GetTribeRankingPlagImamge(currentType);
    }

    protected override void ShowFirst(TribeRanking? first)
    {
        firstRankingSymbol.Object.Active = GetTextMesh(Texts.FirstTribeName).Object.Active = GetTextMesh(Texts.TagName).Object.Active = first != null;
        if (first == null) return;
        firstRankingSymbol.SetSymbolData(first.Symbol);
        GetTextMesh(Texts.FirstTribeName).Text = first.Name;
        GetTextMesh(Texts.TagName).Text = $"[{first.Tag}]";
    }

    protected override void Fill(SceneObject row, TribeRanking ranking) =>
        row.Get<UI_RankTribeSlot>()!.Setting(currentType, ranking, () => KeepGuard(true), () => KeepGuard(false), ClosePopupUI);

    protected override void SetMyRank()
    {
        MyRow.Active = !string.IsNullOrEmpty(Me.TribeId) && Services.Tribe.Data != null;
        if (!MyRow.Active) return;
        var tribe = Services.Tribe.Data!;
        Fill(MyRow, new TribeRanking
        {
            Rank = Current?.Rows.Find(row => row.TribeId == Me.TribeId)?.Rank ?? Current?.MyRank ?? 0,
            TribeId = tribe.Id,
            Name = tribe.Name,
            Tag = tribe.Tag,
            Symbol = tribe.Symbol,
            Score = Current?.Score ?? 0,
        });
    }
}
