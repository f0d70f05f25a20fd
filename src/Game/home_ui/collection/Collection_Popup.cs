namespace Game;

/// <summary>The album of all looks. Its pages open one at a time above it.</summary>
public class Collection_Popup : UI_Popup
{
    public enum Buttons { BodyColorBtn, BellyColorBtn, PatternBtn, SkinBtn, PatternColorBtn, BGExitBtn, PatternColorTipBtn, LostMutationBtn }
    public enum Images { TouchGuard }
    public enum Texts { TabText }

    const int RedDot = 1, PatternColor = 4;
    static readonly DateTimeOffset PromotionStart = new(2025, 7, 31, 0, 0, 0, TimeSpan.Zero);
    static readonly Vector2 TipText = new(600, 100), TipBox = new(850, 1800);

    static readonly (Buttons Button, string Key, Func<UI_CollectionPopup?> Open, Func<bool> IsNew)[] Tabs =
    [
        (Buttons.BodyColorBtn, "body_color", () => UI.ShowPopupUI<Collection_BodyColor_Popup>(), () => Services.Collection.IsBodyNewCollection),
        (Buttons.BellyColorBtn, "belly_color", () => UI.ShowPopupUI<Collection_BellyColor_Popup>(), () => Services.Collection.IsBellyNewCollection),
        (Buttons.PatternBtn, "pattern", () => UI.ShowPopupUI<Collection_Pattern_Popup>(), () => Services.Collection.IsPatternNewCollection),
        (Buttons.SkinBtn, "skin", () => UI.ShowPopupUI<Collection_Skin_Popup>(), () => Services.Collection.IsSkinNewCollection),
        (Buttons.PatternColorBtn, "pattern_color", () => UI.ShowPopupUI<Collection_PatternColor_Popup>(),
            () => Services.Collection.IsPatternColorNewCollection),
    ];

    UITabController _tabs = null!;
    UI_CollectionPopup? _page;
    int _popupIndex = -1;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _tabs = Object.GetInChildren<UITabController>()!;
        for (var i = 0; i < Tabs.Length; i++)
        {
            var index = i;
            GetButton(Tabs[i].Button).AddButtonEvent(() => ChangeShowPopup(index));
        }
        GetButton(Buttons.PatternColorTipBtn).AddButtonEvent(ShowPatternColorTipAlter);
        GetButton(Buttons.LostMutationBtn).AddButtonEvent(() => UI.ShowPopupUI<NewLostMutation_Select_Popup>());
        GetButton(Buttons.LostMutationBtn).Object.GetInChildren<UIRedDotHandler>(inactive: true)!
            .Init(() => !Me.IsGetTipReward((int)Define.TipRewardType.LostMutation), GameObserverType.Data.ON_UPDATE);
    }

    public override void Init()
    {
        base.Init();
        foreach (var tab in Tabs) GetButton(tab.Button).Object.Child(RedDot)!.Active = tab.IsNew();
        GetButton(Buttons.PatternColorTipBtn).Object.Active = false;
        GetButton(Buttons.LostMutationBtn).Object.Active = Me.PlayPhase >= UserPlayPhase.AFTER_HATCH60_SHOP;
        ShowTab(0);
    }

    /// <summary>The pages do not grow with the book, so the first one waits for it.</summary>
    protected override void Open() => OpenPop(Panel, FirstShowPopup);

    public void FirstShowPopup() => ChangeShowPopup(0);

    public void ChangeShowPopup(int index)
    {
        if (index == _popupIndex) return;
        _popupIndex = index;
        ClosePage();
        ShowTab(index);
        _page = Tabs[index].Open();
        _page?.SetCollectionPopup(this);
    }

    void ShowTab(int index)
    {
        GetTextMesh(Texts.TabText).Say(Tabs[index].Key);
        _tabs.Refresh(Tabs[index].Button.ToString());
        GetButton(Buttons.PatternColorTipBtn).Object.Active = index == PatternColor;
    }

    void ClosePage()
    {
        if (_page is { IsAlive: true }) UI.ClosePopupUI(_page);
        _page = null;
    }

    public void OffReddot(int popupIndex) => GetButton(Tabs[popupIndex].Button).Object.Child(RedDot)!.Active = false;

    public static void ShowPatternColorTipAlter() => UI.ShowAlertText(Words.GetText("pattern_color_tip"), TipText, TipBox);

    public override void Exit()
    {
        ClosePage();
        UI.GetSceneUI<UI_GameScene_Home>().ShowReddot_Collection();
        base.Exit();
    }

    public override void Reset()
    {
        ClosePage();
        OfferEggs();
    }

    /// <summary>Whoever has seen the album may want to choose the next egg.</summary>
    static void OfferEggs()
    {
        const Define.UserPromotionType Offer = Define.UserPromotionType.ChoiceEggPackage;
        if (Me.CreatedDate < PromotionStart || Me.PlayPhase < UserPlayPhase.AFTER_HATCH60_SHOP
            || Me.UserPromotion.Exists(offer => offer.PromotionType == Offer)) return;
        Api.AddUserPromotionData(Offer).OnResult((ok, _) =>
        {
            if (ok) UI.ShowStackablePopup<IAP_EggChoicePromotion_Popup>();
        });
    }
}
