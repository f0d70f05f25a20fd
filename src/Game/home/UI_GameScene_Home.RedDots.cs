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
        var user = User.Me;
        Handle(Buttons.QuestBtn, () => user.Quests.LevelPass?.IsClaimable() == true, GameObserverType.Data.Quests);
        Handle(Buttons.EventScheduleBtn, () => IsSeasonReddotActive() || DataRepository.Event.GetEventsInValid().Exists(EventUtils.CheckRedDot),
            GameObserverType.Data.ON_UPDATE, GameObserverType.Event.ON_DATA_UPDATE);
        Handle(Buttons.EventShortcutBtn, () => HasEventNews(RecentEvent), EventChanges);
        for (var i = 0; i < _eventMainBtns.Length; i++)
        {
            var slot = MainEventKey(i);
            _eventMainBtns[i].Get<UIRedDotHandler>()?.Init(() => HasEventNews(slot), EventChanges);
        }
        Handle(Buttons.SupportQuestBtn,
            () => user.Quests.Support is [{ IsClaim: false } first, ..] && first.IsClear(DataRepository.Instance.QuestData.ClearData), GameObserverType.Data.ON_UPDATE);
        Handle(Buttons.SpecialShopBtn, HasSpecialShopReddot, GameObserverType.Data.DailyCount, GameObserverType.Data.LevelPassData);
        Handle(Buttons.TribeInfoBtn, HasTribeNews, GameObserverType.Data.tribe);
    }

    static bool HasTribeNews() =>
        Game.Tribe.Data is { } tribe && (tribe.IsCanRecruitment() && tribe.ExistsPendingApplication() || tribe.CanClaimAvailableGift());

    static bool HasEventNews(string slot) => EventIn(slot) is { } e && IsPlayable(e) && EventUtils.CheckRedDot(e);

    public void ShowReddot_Reward()
    {
        var user = User.Me;
        GetImage(Images.RewardRedDot).Object.Active = user.RewardDatas.Count + user.OtherRewardDatas.Count + user.IapRewardDatas.Count > 0
            || Managers.Global.Resource.AnnouncementDatas.Exists(news => !Data.IsCheckedAnnouncement(news.Id));
    }

    void ShowReddot_NewAttendance() => GetImage(Images.NewAttendanceRedDot).Object.Active =
        User.Me.Attendance.GetAttendance(AttendanceType.NEW) is { } days && days.ClaimAccumulatedDays < days.AccumulatedDays;

    /// <summary>A message about the tribe has come.</summary>
    public void ShowReddot_Tribe() => GetImage(Images.TribeReddot).Object.Active = true;

    public void CheckSettingReddot() => GetImage(Images.ProfileReddot).Object.Active = HasSettingNews();

    static bool HasSettingNews()
    {
        var friends = User.Me.FriendInvite;
        var rewards = DataRepository.Instance.ConstantsData.InviteRewards;
        if (rewards.Count > 0)
            return !Prefs.Has("InviteFriendsClicked") || rewards.Keys.Any(count => friends.Achieve >= count && friends.ClaimedReward < count);
        return !User.Me.PromotionClaims.Contains(CommunityPromotion) || !Prefs.Has("IsShowZorvikShop") || Data.NewHomeSkins != "";
    }

    public void RefreshReddot_NestOverview() =>
        Dot(Buttons.NestOverviewBtn).Active = User.Me.IncubatorLevel >= 1 && Data.NestOverviewUpgraded == 0;

    public void ShowReddot_Collection() => Dot(Buttons.CollectionBtn).Active = Game.Collection.IsNewCollection()
        || !User.Me.IsGetTipReward(LostMutationTip) && User.Me.PlayPhase >= UserPlayPhase.AFTER_HATCH60_SHOP;

    public void ShowReddot_NormalShop_Pass() =>
        Dot(Buttons.NormalShopBtn).Active = Enum.GetValues<Define.PassType>().Any(Managers.Global.Data.IsCanClaimPass);

    /// <summary>Once a day: there are films left that pay.</summary>
    void ShowReddot_NormalShop_RV()
    {
        var dot = Dot(Buttons.NormalShopBtn);
        if (Data.IsShowRVReddot != 0 || dot.Active) return;
        var (today, limits) = (User.Me.DailyCount, DataRepository.Instance.ConstantsData);
        dot.Active = today.GoldTicket < limits.RVGoldTicketLimit || today.Pheromone < limits.RVPheromoneLimit;
    }

    static bool HasSpecialShopReddot()
    {
        var shop = Managers.Global.Data;
        var pages = DataRepository.Instance.IAPSpecialShopData.SeasonalDatas.GetValueOrDefault(Util.GetISODate_UTC()) ?? [];
        var claimed = pages.Index().Count(page =>
            shop.CanShowSpecialShopTab(page.Item.ShowCondition) && User.Me.DailyCount.FreeRewardClaim.Contains((Define.FreeRewardType)page.Index));
        if (claimed < shop.GetValidSeasonalTabCount()) return true;
        var reached = Math.Min(User.Me.Record.BestLevel / LevelsPerStep, GrowthSteps);
        return User.Me.LevelPassData.GetValueOrDefault(LevelPassType.GROWTH) is { } growth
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
