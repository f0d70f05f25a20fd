using static Game.UI_GameScene_Home;

namespace Game;

/// <summary>Goals, rewards, and the player's own page.</summary>
sealed class ProgressionButtons : HomeButtons
{
    public override HomeButton[] Rows =>
    [
        new(Buttons.SettingBtn, UserPlayPhase.AFTER_TUTORIAL)
        {
            Press = Open<Setting_Popup>, HasNews = HasSettingNews, Dot = Images.ProfileReddot, ChangedBy = [GameObserverType.Data.OnChangeHomeSkinData],
        },
        new(Buttons.InventoryBtn, UserPlayPhase.AFTER_TUTORIAL) { Press = Open<Inventory_Popup> },
        new(Buttons.QuestBtn, UserPlayPhase.AFTER_HATCH30_QUEST)
        {
            Press = () => UI.ShowPopupUI<Quest_Popup>().ShowPage(Quest_Popup.PageType.Pass),
            HasNews = () => Me.Quests.LevelPass?.IsClaimable() == true, ChangedBy = [GameObserverType.Data.Quests],
        },
        new(Buttons.RewardBtn, UserPlayPhase.AFTER_TUTORIAL)
        {
            Press = Open<Reward_Popup>,
            HasSound = false,
            HasNews = HasMail,
            Dot = Images.RewardRedDot,
            ChangedBy = [GameObserverType.Data.OtherRewardDatas, GameObserverType.Data.RewardDatas, GameObserverType.Data.IapRewardDatas],
        },
        new(Buttons.NewAttendanceBtn, UserPlayPhase.AFTER_HATCH40_NEW)
        {
            Press = Open<Attendance_Popup>,
            IsOffered = () => Days != null,
            HasNews = () => Days is { } days && days.ClaimAccumulatedDays < days.AccumulatedDays,
            Dot = Images.NewAttendanceRedDot,
            ChangedBy = [GameObserverType.Data.Attendance],
        },
        new(Buttons.SupportQuestBtn, UserPlayPhase.AFTER_HATCH40_NEW)
        {
            Press = Open<SupportQuest_Popup>,
            IsOffered = () => Me.Quests.Support is [{ IsClaim: false }, ..],
            HasNews = () => Me.Quests.Support is [{ IsClaim: false } first, ..] && first.IsClear(DataRepository.Instance.QuestData.ClearData),
            ChangedBy = [GameObserverType.Data.ON_UPDATE],
        },
        new(Buttons.RankingBtn, UserPlayPhase.AFTER_LEVEL50_TRIBE)
        {
            Press = () =>
            {
                if (Constants.allowRanking == 0) UI.ShowTextNotify("ranking_invaild");
                else UI.ShowPopupUI<Ranking_Popup>();
            },
        },
    ];

    static AttendanceData? Days => Me.Attendance.GetAttendance(AttendanceType.NEW);

    static bool HasMail() => Me.RewardDatas.Count + Me.OtherRewardDatas.Count + Me.IapRewardDatas.Count > 0
        || Pictures.AnnouncementDatas.Exists(news => !Settings.IsCheckedAnnouncement(news.Id));

    /// <summary>Friends, the community's pages, and new looks for the home.</summary>
    static bool HasSettingNews() => Constants.InviteRewards.Count > 0 && InviteFriends_Popup.HasNews()
        || Setting_Popup.HasUnseenPages || Services.HomeSkin.IsNew();
}
