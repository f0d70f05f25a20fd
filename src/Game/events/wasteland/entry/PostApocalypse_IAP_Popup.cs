namespace Game;

/// <summary>Golden claws and bubbles by the pack, and a chain of offers that each open the next.</summary>
public class PostApocalypse_IAP_Popup : EventOffersPopup
{
    public new enum Buttons
    {
        GoldenClaw1Btn, GoldenClaw2Btn, GoldenClaw3Btn, GoldenClaw4Btn, GoldenClaw5Btn, GoldenClaw6Btn, Bubble4Btn, Bubble12Btn, Bubble24Btn,
        GoldenClawPassBtn, SkinSelectBtn,
    }

    public enum Texts { GoldenClawCountText, BubbleCountText }
    public enum Transforms { PageBubbleItem, RollingTab, PageGoldClaw }

    const int Packs = 6;

    static readonly (Buttons Button, int Count)[] _bubbles = [(Buttons.Bubble4Btn, 4), (Buttons.Bubble12Btn, 12), (Buttons.Bubble24Btn, 24)];

    readonly List<UI_Rolling_Slot> _rollingItems = [];

    protected override EventType Event => EventType.PostApocalypse;

    public override void FirstSetting()
    {
        base.FirstSetting();
        for (var i = 0; i < Packs; i++) Sell(Buttons.GoldenClaw1Btn + i, $"zorvik_event_postapocalypse_goldclaw_{i + 1}");
        foreach (var (button, count) in _bubbles) Sell(button, $"zorvik_event_postapocalypse_bubble_ticket_{count}", "event_noti_1");
        GetButton(EventOffersPopup.Buttons.BubblePassBtn).AddButtonEvent(() => UI.ShowPopupUI<PostApocalypse_PassPage_Popup>());
        GetButton(Buttons.GoldenClawPassBtn).AddButtonEvent(() => UI.ShowPopupUI<PostApocalypse_PassPage_Popup>());
        GetButton(Buttons.SkinSelectBtn).AddButtonEvent(() => UI.ShowPopupUI<HomeSkinSelect_Popup>().Setting(HomeSkinType.egg));
        GetButton(Buttons.SkinSelectBtn).Get<UIRedDotHandler>()!.Init(Services.HomeSkin.IsNew, GameObserverType.Data.OnChangeHomeSkinData);
        (string, Transforms)[] pages =
            [("TapGoldClaw", Transforms.PageGoldClaw), ("TabRollingBtn", Transforms.RollingTab), ("TabBubbleBtn", Transforms.PageBubbleItem)];
        foreach (var (tab, page) in pages) Tabs.SetAction(tab, () => ShowPage($"{page}", Enum.GetNames<Transforms>()));
    }

    public override void Init()
    {
        BuildChain();
        base.Init();
        Tabs.Action("TapGoldClaw");
    }

    public void OpenRollingTab() => Tabs.Action("TabRollingBtn");

    /// <summary>The last step stands by itself below the others, and beckons.</summary>
    void BuildChain()
    {
        foreach (var old in _rollingItems) Pictures.Destroy(old.Object);
        _rollingItems.Clear();
        if (DataRepository.Event.GetEventInValid(Event) is not { } running) return;
        var page = Part($"{Transforms.RollingTab}");
        var (list, steps) = (page.Part("Content"), running.MetaData.RollingIAPData.Products);
        Assets.ReleaseChildren(list);
        foreach (var (i, _) in steps.Index())
        {
            var offer = new RollingOffer(running, i);
            var place = i < steps.Count - 1 ? list : page.Part("Last");
            var slot = Pictures.Instantiate(offer.IsFree ? "PostApocalypse_Rolling_Free" : "PostApocalypse_Rolling_Paid", place)!.Get<UI_Rolling_Slot>()!;
            slot.Setting(offer, i);
            _rollingItems.Add(slot);
            if (i < steps.Count - 2) Pictures.Instantiate("PostApocalypse_Rolling_Arrow", list);
        }
    }

    protected override void Refresh()
    {
        RollingRefresh();
        if (UserEvent.Instance.PostApocalypse is not { } mine) return;
        (GetTextMesh(Texts.GoldenClawCountText).Text, GetTextMesh(Texts.BubbleCountText).Text) = ($"{mine.ShopPoint}", $"{mine.BubbleTicket}");
    }

    void RollingRefresh()
    {
        foreach (var slot in _rollingItems) slot.UpdateUI();
        if (_rollingItems is [.., var last]) last.SetEffectItem(last.Offer.IsRewarded);
    }
}
