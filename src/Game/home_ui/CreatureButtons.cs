using static Game.UI_GameScene_Home;

namespace Game;

/// <summary>Creatures, nests, the album and the way to the field.</summary>
sealed class CreatureButtons : HomeButtons
{
    const int LostMutationTip = (int)Define.TipRewardType.LostMutation;

    public override HomeButton[] Rows =>
    [
        new(Buttons.FoodBG) { Press = Open<FoodValue_Popup> },
        new(Buttons.AllUnitBtn, UserPlayPhase.AFTER_TUTORIAL) { Press = Open<AllUnit_Popup> },
        new(Buttons.CollectionBtn, UserPlayPhase.AFTER_TUTORIAL)
        {
            Press = Open<Collection_Popup>,
            HasNews = () => Services.Collection.IsNewCollection() || !Me.IsGetTipReward(LostMutationTip) && Me.PlayPhase >= UserPlayPhase.AFTER_HATCH60_SHOP,
        },
        new(Buttons.NestOverviewBtn)
        {
            IsOffered = () => Me.TutorialCount > Define.TutorialEndCount[1] && Managers.Global.Config.GetConfig<bool>("NestoverviewAvailable"),
            HasNews = () => Me.IncubatorLevel >= 1 && Settings.NestOverviewUpgraded == 0,
            Press = () =>
            {
                UI.GetSceneUI<UI_GameScene_Home>().GetImage(Images.NestOverviewReddot).Object.Active = false;
                UI.ShowPopupUI<NestOverview_Popup>();
            },
        },
        new(Buttons.MapBtn, UserPlayPhase.AFTER_TUTORIAL)
        {
            Press = () => UI.GetSceneUI<UI_GameScene_Home>().TryOpenMap(), HasSound = false, IsReady = () => IsMapReady,
        },
    ];
}
