namespace Game;

/// <summary>A tribe in a ranking. A tap shows its card.</summary>
public class UI_RankTribeSlot : UI_RankSlot
{
    public enum Texts { RankingText, NameText, PointText }
    public enum Images { Marker, RankFrame }

    /// <param name="onGone">The tribe is no more, so the list is out of date.</param>
    public void Setting(Define.TribeLeaderBoardType type, TribeRanking ranking, Action? tapStart, Action? tapEnd, Action? onGone = null)
    {
        Get<Button>()!.AddButtonEvent(() => Open(ranking.TribeId, tapStart, tapEnd, onGone));
        ShowRank(ranking.Rank, false, GetTextMesh(Texts.RankingText), GetImage(Images.Marker), GetImage(Images.RankFrame));
        GetTextMesh(Texts.PointText).Text = GetMyRankData(type, ranking.Score);
        var symbol = Object.GetInChildren<UI_TribeSymbol>(inactive: true)!;
        symbol.Object.Active = GetTextMesh(Texts.NameText).Object.Active = ranking.Symbol != null;
        if (ranking.Symbol == null) return;
        symbol.SetSymbolData(ranking.Symbol);
        GetTextMesh(Texts.NameText).Text = $"<size=42>[{TextUtils.Unmarked(ranking.Tag)}]</size><br>{TextUtils.Unmarked(ranking.Name)}";
    }

    public static string GetMyRankData(Define.TribeLeaderBoardType _, double score) => Number(score);

    static void Open(string id, Action? tapStart, Action? tapEnd, Action? onGone)
    {
        tapStart?.Invoke();
        UserProfile_Popup.OpenTribe(id, tapEnd, onGone);
    }
}
