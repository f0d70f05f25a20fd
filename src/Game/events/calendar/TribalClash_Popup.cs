namespace Game;

/// <summary>Tribe against tribe: who leads, and what that brings.</summary>
public class TribalClash_Popup : EventScreen
{
    public enum Buttons { BGExitBtn, PersonalRankingBtn, TribeRankingBtn, RewardBtn, TipBtn }
    public new enum Images { NestSkinImage }

    Event? _event;

    public override EventType Event => EventType.TribalClash;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _event = Running;
        Object.GetInChildren<UI_EventPhaseTag>(inactive: true)!.Init(_event);
        GetButton(Buttons.PersonalRankingBtn).AddButtonEvent(() => EventUtils.ShowRanking(Event));
        GetButton(Buttons.TribeRankingBtn).AddButtonEvent(() =>
        {
            if (!EventUtils.CheckRankingCalculate(Event) && _event != null) UI.ShowPopupUI<Event_Tribe_Ranking_Popup>().Request(_event);
        });
        GetButton(Buttons.RewardBtn).AddButtonEvent(() =>
        {
            if (_event != null) UI.ShowPopupUI<Event_Tribe_Reward_Popup>().SetEvent(_event.Id);
        });
        GetButton(Buttons.TipBtn).AddButtonEvent(() => UI.ShowPopupUI<TribalClashTip_Popup>());
        ShowFirstPrize();
    }

    /// <summary>The look that only members of the best tribe have.</summary>
    void ShowFirstPrize()
    {
        var prize = _event?.MetaData.RankingData?.BonusRewards?.FirstOrDefault()?.Rewards.OfType<HomeSkinItem>().FirstOrDefault();
        if (prize != null && Pictures.GetHomeSkinData(prize.homeSkinType, prize.homeSkinId) is { icon: { } icon }) GetImage(Images.NestSkinImage).Sprite = icon;
    }

    public override void Init()
    {
        base.Init();
        if (_event == null) ClosePopupUI();
    }

    protected override void OnLoaded() { }
}
