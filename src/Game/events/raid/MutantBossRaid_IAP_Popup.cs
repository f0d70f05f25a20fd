namespace Game;

/// <summary>Bubbles and golden bones by the pack. The first pack of each kind brings more, until enough was bought to begin again.</summary>
public class MutantBossRaid_IAP_Popup : EventOffersPopup
{
    public new enum Buttons
    {
        Bubble1Btn, Bubble2Btn, Bubble3Btn, GoldBone1Btn, GoldBone2Btn, GoldBone3Btn, GoldBone4Btn, GoldBone5Btn, GoldBone6Btn, DoubleResetBtn, GoldBonePassBtn,
    }

    public new enum Images { DoubleFillImage }
    public enum Texts { BubbleCountText, GoldBoneCountText, DoubleText }

    public enum PageType { GoldBone, Bubble }

    const int Bubbles = 3, Packs = 6;
    const string Closed = "event_invalid_purchase", GoldBonePage = "PageGoldbone", BubblePage = "PageBubbleItem";

    bool _isResetting;

    protected override EventType Event => EventType.MBR;

    static string ProductOf(int pack) => $"zorvik_event_mbr_goldbone_{pack + 1}";

    Button Pack(int pack) => GetButton(Buttons.GoldBone1Btn + pack);

    public override void FirstSetting()
    {
        base.FirstSetting();
        for (var i = 0; i < Bubbles; i++) Sell(Buttons.Bubble1Btn + i, $"zorvik_event_mbr_bubble_{i + 1}", Closed);
        for (var i = 0; i < Packs; i++) Sell(Buttons.GoldBone1Btn + i, ProductOf(i));
        GetButton(EventOffersPopup.Buttons.BubblePassBtn).AddButtonEvent(() => UI.ShowPopupUI<MutantBossRaid_PassPage_Popup>());
        GetButton(Buttons.GoldBonePassBtn).AddButtonEvent(() => UI.ShowPopupUI<MutantBossRaid_PassPage_Popup>());
        GetButton(Buttons.DoubleResetBtn).AddButtonEvent(() =>
        {
            if (_isResetting) return;
            _isResetting = true;
            Api.EventIAPBonusClear(Event).OnResult((_, _) => _isResetting = false);
        });
        Tabs.SetAction("TabGoldBoneBtn", () => ShowPage(GoldBonePage, GoldBonePage, BubblePage));
        Tabs.SetAction("TabBubbleBtn", () => ShowPage(BubblePage, GoldBonePage, BubblePage), block: () =>
        {
            if (!IsOngoing) UI.ShowTextNotify(Closed);
            return !IsOngoing;
        });
    }

    public override void Init()
    {
        base.Init();
        if (DataRepository.Event.GetEventInValid(Event) is { } running)
            Part<Label>("DateText").Say("tip_event_shop_2", $"<br>{TextUtils.GetUTCFormat(running.ValidDate)}");
        ShowPage(PageType.GoldBone);
    }

    public void ShowPage(PageType page) => Tabs.Action(page == PageType.GoldBone ? "TabGoldBoneBtn" : "TabBubbleBtn");

    protected override void Refresh()
    {
        if (UserEvent.Instance.MbrEvent is not { } mine) return;
        (GetTextMesh(Texts.BubbleCountText).Text, GetTextMesh(Texts.GoldBoneCountText).Text) = ($"{mine.BubbleTicket}", $"{mine.ShopPoint}");
        PassCheck(mine.Milestone?.LevelPass);
        GoldboneCheck(mine);
    }

    void PassCheck(LevelPass? pass)
    {
        GetButton(EventOffersPopup.Buttons.BubblePassBtn).Object.Part("Purchase").Active = pass?.IsOwned(LevelPassTierType.Tier2) == true;
        GetButton(Buttons.GoldBonePassBtn).Object.Part("Purchase").Active = pass?.IsOwned(LevelPassTierType.Tier3) == true;
    }

    void GoldboneCheck(MutantBossUser mine)
    {
        for (var i = 0; i < Packs; i++)
        {
            var isFirst = mine.GetIAPPurchaseCount(ProductOf(i)) == 0;
            Pack(i).Object.Part("Bonus1").Active = isFirst;
            Pack(i).Object.Part("Bonus0").Active = !isFirst;
        }
        var needed = DataRepository.Event.MBRData.IapResetPoint;
        GetButton(Buttons.DoubleResetBtn).Interactable = mine.IapPoint >= needed;
        GetTextMesh(Texts.DoubleText).Text = $"{mine.IapPoint}/{needed}";
        GetImage(Images.DoubleFillImage).Fill = (float)mine.IapPoint / needed;
    }
}
