using static Game.Define;

namespace Game;

/// <summary>A player in a ranking. A tap opens the profile.</summary>
public class UI_RankPersonalSlot : UI_RankSlot
{
    public enum Texts { RankingText, Name, Value, TribeTagText }
    public enum Images { Marker, RankFrame }

    static readonly Dictionary<RankingType, Func<double>> _mine = new()
    {
        [RankingType.BestLevel] = () => Me.Record.BestLevel,
        [RankingType.Hatch] = () => Me.UnitCounter,
        [RankingType.MBR] = () => Me.MutantBossData.Level,
        [RankingType.Hunt] = () => Me.Map.Record.HuntingWinCount,
        [RankingType.Loot] = () => Me.Map.Record.LootingWinCount,
        [RankingType.Collection] = () => Me.Collections.TotalCount(),
        [RankingType.LoginDays] = () => Me.Record.LoginDays,
        [RankingType.GoldTicket] = () => Me.Record.UseItems.GetValueOrDefault("GoldTicket"),
        [RankingType.Pheromone] = () => Me.Record.UseItems.GetValueOrDefault("Pheromone"),
        [RankingType.ContestVote] = () => Me.Record.ContestVoteCount,
        [RankingType.ContestGetVote] = () => Me.Record.ContestGetVotes,
        [RankingType.TrophyCount] = () => Me.UserField.Trophy,
    };

    public void Setting(RankingType type, UserRanking ranking, bool isMine, Action? tapStart, Action? tapEnd)
    {
        Get<Button>()!.AddButtonEvent(() => Open(ranking.UserId, tapStart, tapEnd));
        ShowRank(ranking.Rank, isMine, GetTextMesh(Texts.RankingText), GetImage(Images.Marker), GetImage(Images.RankFrame));
        GetTextMesh(Texts.Name).Text = ranking.UserName;
        GetTextMesh(Texts.Value).Text = type == RankingType.PlayTime
            ? TextUtils.GetRemainHourFormat_OnlyHour(TimeSpan.FromMinutes(isMine ? Me.Record.PlayTime : (int)ranking.Score))
            : isMine ? GetMyRankData(type, (int)ranking.Score) : Number(ranking.Score);
        var tag = GetTextMesh(Texts.TribeTagText);
        tag.Text = $"[{ranking.TribeTag}]";
        tag.Object.Active = !string.IsNullOrEmpty(ranking.TribeTag);
        Object.GetInChildren<UI_UnitImage>(inactive: true)!.SetUnitInfo(ranking.Zorvik);
        var symbol = Object.GetInChildren<UI_TribeSymbol>(inactive: true)!;
        symbol.Object.Active = ranking.TribeSymbol != null;
        if (ranking.TribeSymbol != null) symbol.SetSymbolData(ranking.TribeSymbol);
        foreach (var (i, place) in Part("Badge").Children.Index())
        {
            place.Active = i < (ranking.Medals?.Count ?? 0);
            if (place.Active) place.Get<Image>()!.Sprite = Pictures.GetMedalData(ranking.Medals![i].Type)?.GetIcon((int)ranking.Medals[i].Tier);
        }
    }

    /// <summary>One's own value is the newest.</summary>
    public static string GetMyRankData(RankingType type, int score) => type switch
    {
        RankingType.PlayTime => $"{Me.Record.PlayTime}",
        RankingType.ScarecrowUser => Number(score),
        _ => _mine.TryGetValue(type, out var value) ? Number(value()) : "",
    };

    static void Open(string id, Action? tapStart, Action? tapEnd)
    {
        tapStart?.Invoke();
        if (id == "") tapEnd?.Invoke();
        else UserProfile_Popup.Open(id, tapEnd);
    }
}
