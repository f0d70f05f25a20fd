namespace Game;

/// <summary>Red dots: something to collect, or never seen. What each tells of stands in its row.</summary>
public partial class UI_GameScene_Home
{
    static readonly Enum[] EventChanges = [GameObserverType.Data.ON_UPDATE, GameObserverType.Event.ON_DATA_UPDATE, GameObserverType.Event.ON_EVENT_POPUP_OPEN];

    void SetRedDotHandlers()
    {
        GetButton(Buttons.EventShortcutBtn).Get<UIRedDotHandler>()?.Init(() => HasEventNews(RecentEvent), EventChanges);
        for (var i = 0; i < _eventMainBtns.Length; i++)
        {
            var slot = MainEventKey(i);
            _eventMainBtns[i].Get<UIRedDotHandler>()?.Init(() => HasEventNews(slot), EventChanges);
        }
    }

    static bool HasEventNews(string slot) => EventIn(slot) is { } e && IsPlayable(e) && EventUtils.CheckRedDot(e);

    public void ShowReddot_Reward() => _buttons.Refresh(Buttons.RewardBtn);

    /// <summary>A message about the tribe has come.</summary>
    public void ShowReddot_Tribe() => GetImage(Images.TribeReddot).Object.Active = true;

    public void CheckSettingReddot() => _buttons.Refresh(Buttons.SettingBtn);

    public void RefreshReddot_NestOverview() => _buttons.Refresh(Buttons.NestOverviewBtn);

    public void ShowReddot_Collection() => _buttons.Refresh(Buttons.CollectionBtn);

    public void ShowReddot_NormalShop_Pass() => _buttons.Refresh(Buttons.NormalShopBtn);

    // --- The season of the tribes returns as news each time

    static string SeasonKey => $"SeasonSeen_{(int)TribeDefine.GetCurrentSeason(TimeManager.CurrentTime)}_{TimeManager.CurrentTime.Year}";

    /// <summary>The others are quiet, and look like the one before.</summary>
    public static bool IsSeasonNews => TribeDefine.CurrentSeason is TribeDefine.Season.Summer or TribeDefine.Season.Undead;

    public static bool IsSeasonReddotActive() => IsSeasonNews && Prefs.GetInt(SeasonKey) == 0;

    public static void MarkSeasonPageSeen()
    {
        Prefs.SetInt(SeasonKey, 1);
        Prefs.Save();
        GameObserver.Call(GameObserverType.Event.ON_DATA_UPDATE);
    }
}
