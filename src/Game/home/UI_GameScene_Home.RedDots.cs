namespace Game;

/// <summary>Red dots: something to collect, or never seen.</summary>
public partial class UI_GameScene_Home
{
    const int CommunityPromotion = 20, LostMutationTip = (int)Define.TipRewardType.LostMutation, LevelsPerStep = 50, GrowthSteps = 20;

    static readonly Enum[] EventChanges = [GameObserverType.Data.ON_UPDATE, GameObserverType.Event.ON_DATA_UPDATE, GameObserverType.Event.ON_EVENT_POPUP_OPEN];

    SceneObject Dot(Buttons button) => GetButton(button).Object.Child(0)!;

    void Handle(Buttons button, Func<bool> isShown, params Enum[] changes) => GetButton(button).Get<UIRedDotHandler>()?.Init(isShown, changes);

    void SetRedDotHandlers()
    {
        Handle(Buttons.QuestBtn, () => Me.Quests.LevelPass?.IsClaimable() == true, GameObserverType.Data.Quests);
        Handle(Buttons.EventScheduleBtn, () => IsSeasonReddotActive() || DataRepository.Event.GetEventsInValid().Exists(EventUtils.CheckRedDot),
            GameObserverType.Data.ON_UPDATE, GameObserverType.Event.ON_DATA_UPDATE);
        Handle(Buttons.EventShortcutBtn, () => HasEventNews(RecentEvent), EventChanges);
        for (var i = 0; i < _eventMainBtns.Length; i++)
        {
            var slot = MainEventKey(i);
            _eventMainBtns[i].Get<UIRedDotHandler>()?.Init(() => HasEventNews(slot), EventChanges);
        }
        Handle(Buttons.SupportQuestBtn,
            () => Me.Quests.Support is [{ IsClaim: false } first, ..] && first.IsClear(DataRepository.Instance.QuestData.ClearData), GameObserverType.Data.ON_UPDATE);
        Handle(Buttons.SpecialShopBtn, HasSpecialShopReddot, GameObserverType.Data.DailyCount, GameObserverType.Data.LevelPassData);
        Handle(Buttons.TribeInfoBtn, HasTribeNews, GameObserverType.Data.tribe);
    }

    static bool HasTribeNews() =>
        Services.Tribe.Data is { } tribe && (tribe.IsCanRecruitment() && tribe.ExistsPendingApplication() || tribe.CanClaimAvailableGift());

    static bool HasEventNews(string slot) => EventIn(slot) is { } e && IsPlayable(e) && EventUtils.CheckRedDot(e);

    public void ShowReddot_Reward()
    {
        GetImage(Images.RewardRedDot).Object.Active = Me.RewardDatas.Count + Me.OtherRewardDatas.Count + Me.IapRewardDatas.Count > 0
            || Pictures.AnnouncementDatas.Exists(news => !Settings.IsCheckedAnnouncement(news.Id));
    }

    void ShowReddot_NewAttendance() => GetImage(Images.NewAttendanceRedDot).Object.Active =
        Me.Attendance.GetAttendance(AttendanceType.NEW) is { } days && days.ClaimAccumulatedDays < days.AccumulatedDays;

    /// <summary>A message about the tribe has come.</summary>
    public void ShowReddot_Tribe() => GetImage(Images.TribeReddot).Object.Active = true;

    public void CheckSettingReddot() => GetImage(Images.ProfileReddot).Object.Active = HasSettingNews();

    static bool HasSettingNews()
    {
        var friends = Me.FriendInvite;
        var rewards = Constants.InviteRewards;
        if (rewards.Count > 0)
            return !Prefs.Has("InviteFriendsClicked") || rewards.Keys.Any(count => friends.Achieve >= count && friends.ClaimedReward < count);
        return !Me.PromotionClaims.Contains(CommunityPromotion) || !Prefs.Has("IsShowZorvikShop") || Settings.NewHomeSkins != "";
    }

    public void RefreshReddot_NestOverview() =>
        Dot(Buttons.NestOverviewBtn).Active = Me.IncubatorLevel >= 1 && Settings.NestOverviewUpgraded == 0;

    public void ShowReddot_Collection() => Dot(Buttons.CollectionBtn).Active = Services.Collection.IsNewCollection()
        || !Me.IsGetTipReward(LostMutationTip) && Me.PlayPhase >= UserPlayPhase.AFTER_HATCH60_SHOP;

    public void ShowReddot_NormalShop_Pass() =>
        Dot(Buttons.NormalShopBtn).Active = Enum.GetValues<Define.PassType>().Any(Managers.Global.Data.IsCanClaimPass);

    /// <summary>Once a day: there are films left that pay.</summary>
    void ShowReddot_NormalShop_RV()
    {
        var dot = Dot(Buttons.NormalShopBtn);
        if (Settings.IsShowRVReddot != 0 || dot.Active) return;
        var (today, limits) = (Me.DailyCount, Constants);
        dot.Active = today.GoldTicket < limits.RVGoldTicketLimit || today.Pheromone < limits.RVPheromoneLimit;
    }

    static bool HasSpecialShopReddot()
    {
        var shop = Managers.Global.Data;
        var pages = DataRepository.Instance.IAPSpecialShopData.SeasonalDatas.GetValueOrDefault(Util.GetISODate_UTC()) ?? [];
        var claimed = pages.Index().Count(page =>
            shop.CanShowSpecialShopTab(page.Item.ShowCondition) && Me.DailyCount.FreeRewardClaim.Contains((Define.FreeRewardType)page.Index));
        if (claimed < shop.GetValidSeasonalTabCount()) return true;
        var reached = Math.Min(Me.Record.BestLevel / LevelsPerStep, GrowthSteps);
        return Me.LevelPassData.GetValueOrDefault(LevelPassType.GROWTH) is { } growth
            && (growth.ClaimTier1 < reached || growth.Tier >= LevelPassTierType.Tier2 && growth.ClaimTier2 < reached);
    }

    // --- The season of the tribes returns as news each time

    static string SeasonKey => $"SeasonSeen_{(int)TribeDefine.GetCurrentSeason(TimeManager.CurrentTime)}_{TimeManager.CurrentTime.Year}";

    public bool IsSeasonReddotActive() => Prefs.GetInt(SeasonKey) == 0;

    public static void MarkSeasonPageSeen()
    {
        Prefs.SetInt(SeasonKey, 1);
        Prefs.Save();
        GameObserver.Call(GameObserverType.Event.ON_DATA_UPDATE);
    }
}
