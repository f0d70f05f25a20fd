namespace Game;

/// <summary>What the buttons do.</summary>
public partial class UI_GameScene_Home
{
    const int HatchesForMap = 10;

    void On(Buttons button, Action action, bool sound = true) => GetButton(button).AddButtonEvent(action, sound);

    static void Toast(string key) => Game.UI.ShowTextNotify(key);

    /// <summary>For screens that are still being built.</summary>
    static void ComingSoon() => Toast("comingsoon");

    static bool IsChatLocked => Data.ParentalControl_Chat > 0;

    void BindButtons()
    {
        On(Buttons.FoodBG, () => Game.UI.ShowPopupUI<FoodValue_Popup>());
        On(Buttons.MapBtn, TryOpenMap, sound: false);
        foreach (var later in new[]
                 {
                     Buttons.SettingBtn, Buttons.AllUnitBtn, Buttons.CollectionBtn, Buttons.InventoryBtn, Buttons.QuestBtn,
                     Buttons.NewAttendanceBtn, Buttons.SupportQuestBtn, Buttons.RewardBtn, Buttons.VipBtn, Buttons.TribeInfoBtn,
                     Buttons.FeverCombinationBtn,
                 })
            On(later, ComingSoon);
        foreach (var shop in new[] { Buttons.NormalShopBtn, Buttons.SpecialShopBtn })
            On(shop, () =>
            {
                Util.Haptic(1);
                ComingSoon();
            });
        On(Buttons.BoneBtn, () =>
        {
            if (User.Me.PlayPhase >= UserPlayPhase.AFTER_HATCH30_QUEST) ComingSoon();
            else Game.UI.ShowPopupUI<TextNoti_Popup>()?.SetStringType(2, isAutoClose: true);
        });
        On(Buttons.NestOverviewBtn, () =>
        {
            GetImage(Images.NestOverviewReddot).Object.Active = false;
            ComingSoon();
        });
        On(Buttons.EventScheduleBtn, () =>
        {
            Util.Haptic(1);
            GetImage(Images.BalloonIcon).Object.Parent!.Active = false;
            ComingSoon();
        });
        On(Buttons.RecoveryFeverIcon, () => OfferFever(Game.Fever.IsRecoveryFever));
        On(Buttons.MutationFeverIcon, () => OfferFever(User.Me.Fever.IsMutationRateFever_Ever));
        On(Buttons.CoolTimeFeverIcon, () => OfferFever(User.Me.Fever.IsCoolTimeFever_Ever));
        On(Buttons.TribeBtn, () =>
        {
            GetImage(Images.TribeReddot).Object.Active = false;
            ComingSoon();
        });
        On(Buttons.RankingBtn, () =>
        {
            if (DataRepository.Instance.ConstantsData.allowRanking == 0) Toast("ranking_invaild");
            else ComingSoon();
        });
        On(Buttons.ChatBtn, () =>
        {
            if (!_isChat) return;
            if (IsChatLocked) Toast("parental_control_chat");
            else ComingSoon();
        });
        On(Buttons.ChatActiveBtn, () =>
        {
            if (IsChatLocked) Toast("parental_control_chat");
            else ChatActiveBtn(isSaveState: true);
        });
    }

    static void OfferFever(bool hasIt)
    {
        if (hasIt) Toast("noti_text_13");
        else ComingSoon();
    }

    void TryOpenMap()
    {
        var hatched = User.Me.UnitCounter;
        if (hatched >= HatchesForMap) OpenMap(Game.Game.StartHuntingTutorial);
        else Game.UI.ShowPopupUI<TextNoti_Popup>()?.SetString($"{Words.GetText("noti_text_3")}<br>({hatched}/{HatchesForMap})", isAutoClose: true);
    }

    void OpenMap(Action lesson)
    {
        Game.Game.ChangePlayMode(Define.PlayType.Field);
        ShowMapReddot(false);
        lesson();
    }

    public void ShowMapReddot(bool isShow) => GetButton(Buttons.MapBtn).Object.Child(0)!.Active = isShow;

    /// <summary>A hint flies to the map button, which from then on opens the map without conditions.</summary>
    public void ShowImpactReddot_Delay() => StartRoutine(ImpactCo());

    System.Collections.IEnumerator ImpactCo()
    {
        while (Game.Game.PlayType != Define.PlayType.Home || Game.UI.IsShowPopup() || Game.Unit.GetAvailableUnitCount() <= 2) yield return null;

        var target = GetButton(Buttons.MapBtn).Object.Rect!;
        var hint = new SceneObject("MapHint", Object);
        var rect = hint.Add<Rect>();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (target.AnchorMin, target.AnchorMax, target.Pivot);
        rect.SizeDelta = new Vector2(180);
        rect.AnchoredPosition = new Vector2(-Object.Rect!.Width, Object.Rect.Height) / 2;
        hint.Add<Image>().Sprite = Managers.Global.Resource.Load<Sprite>("LootSprite");
        hint.LocalScale = Vector3.Zero;

        On(Buttons.MapBtn, () =>
        {
            OpenMap(Game.Game.StartLootingTutorial);
            On(Buttons.MapBtn, () => OpenMap(Game.Game.StartHuntingTutorial));
        });
        yield return hint.ScaleTo(1.5f, 0.5f).Ease(Ease.OutBack);
        rect.AnchorTo(target.AnchoredPosition, 1).Ease(Ease.InBack);
        yield return hint.ScaleTo(1, 1).Ease(Ease.InBack);
        ShowMapReddot(true);
        hint.Destroy();
    }
}
