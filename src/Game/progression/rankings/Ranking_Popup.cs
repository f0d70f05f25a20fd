using System.Collections;

namespace Game;

/// <summary>Who leads in what: a card for each kind of ranking.</summary>
public class Ranking_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, ExitBtn, MyServerBtn }
    public enum Images { TouchGuard, LoadingImage }
    public enum Transforms { PersonalRankingContent, TribeRankingContent }

    Group canvasGroup = null!;
    ScrollView _scroll = null!;
    DateTimeOffset _lastFetchTime;
    bool _isFetching;

    public override void FirstSetting()
    {
        base.FirstSetting();
        canvasGroup = Part("RankingBG").GetOrAdd<Group>();
        _scroll = Part<ScrollView>("Scroll View");
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
        GetButton(Buttons.MyServerBtn).AddButtonEvent(() => UI.ShowTextNotify("my_server_noti"));
    }

    public override void Init()
    {
        base.Init();
        UpdateRankingUI();
    }

    /// <summary>Whoever comes back asks again.</summary>
    public override void Reset()
    {
        base.Reset();
        SetFetching(false);
    }

    public void UpdateRankingUI()
    {
        Managers.Global.Event.SendEvent_Ranking_Action("Leaderboard");
        if (_isFetching || Util.IsFresh(_lastFetchTime)) return;
        canvasGroup.Alpha = 0;
        SetFetching(true);
        Api.GetLeaderBoardTops().OnResult((ok, text) => Show<UserRanking>(ok, text, () => StartRoutine(ShowTribes())));
    }

    void SetFetching(bool isFetching)
    {
        if (isFetching != _isFetching) KeepGuard(isFetching);
        _isFetching = isFetching;
        GetImage(Images.LoadingImage).Object.Active = isFetching;
    }

    void Show<T>(bool ok, string text, Action next) where T : class
    {
        if (!IsAlive || !Object.IsActive) return;
        if (!ok || Json.ReadObject(text)["tops"]?.ToObject<Dictionary<string, T>>() is not { } tops)
        {
            SetFetching(false);
            ClosePopupUI();
            UI.ShowTextNotify("rankingprofile_failed");
            return;
        }
        if (tops is Dictionary<string, UserRanking> players)
            Fill(Transforms.PersonalRankingContent, Constants.visibleIndividualRanking,
                (card, type) => card.SettingPersonalRank(type, GetRankingValueIfExists(players, type)));
        else if (tops is Dictionary<string, TribeRanking> tribes)
            Fill(Transforms.TribeRankingContent, Constants.visibleTribeRanking,
                (card, type) => card.SettingTribeRank(type, GetRankingValueIfExists(tribes, type)));
        next();
    }

    void Fill<T>(Transforms place, IEnumerable<T> types, Action<UI_RankingProfileItem, T> fill)
    {
        var content = GetObject(place);
        foreach (var old in content.Children.ToList()) Pictures.Destroy(old);
        foreach (var type in types)
            if (Pictures.Instantiate(nameof(UI_RankingProfileItem), content)?.Get<UI_RankingProfileItem>() is { } card) fill(card, type);
    }

    IEnumerator ShowTribes()
    {
        yield return null;
        Api.GetTribeLeaderBoardTop().OnResult((ok, text) => Show<TribeRanking>(ok, text, () => StartRoutine(ShowAll())));
    }

    IEnumerator ShowAll()
    {
        SetFetching(false);
        yield return null;
        _scroll.Position01 = new Vector2(0, 1);
        canvasGroup.Alpha = 1;
        _lastFetchTime = Util.FetchTime(TimeManager.CurrentTime);
    }

    public static UserRanking? GetRankingValueIfExists(Dictionary<string, UserRanking> tops, Define.RankingType type) => tops.GetValueOrDefault($"{type}");

    public static TribeRanking? GetRankingValueIfExists(Dictionary<string, TribeRanking> tops, Define.TribeLeaderBoardType type) =>
        tops.GetValueOrDefault($"{type}");
}
