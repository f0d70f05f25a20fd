using System.Collections;

namespace Game;

/// <summary>A chain of four packs on the first days of an event. The popup shows the first one that the player has not bought.</summary>
/// <param name="nameKey">What all packs of the chain are called.</param>
/// <param name="products">By step, as all that follows.</param>
/// <param name="originPrices">The products whose prices stand crossed out beside them.</param>
/// <param name="discounts">What a pack is worth, in percent.</param>
public abstract class EventPromotionPopup(EventType type, string nameKey, string[] products, string[] originPrices, int[] discounts) : UI_Popup
{
    public enum Buttons { PurchaseBtn, BG }
    public enum Images { TouchGuard, Frame, Title, Line }
    public enum Texts { TimerText, OriginPriceText, PromoPriceText, WorthText, TitleText }

    /// <summary>Of the page, of the rewards, of their edge and of the places in them.</summary>
    protected static readonly string[]
        PAGE_BG_COLORS = ["#FEEDC6", "#FFE1C9", "#FFD3C9", "#F1D2FF"],
        REWARD_BG_COLORS = ["#FDEAB7", "#FFD5B6", "#FFB9A7", "#EABFFF"],
        REWARD_LINE_COLORS = ["#FEA440", "#F18945", "#FD6955", "#BA63E2"],
        ITEM_COLORS = ["#FFB75D", "#FA9751", "#FF7664", "#BE6EE7"];

    static readonly string[] TITLE_SPRITES = NamesOf("Title"), FRAME_SPRITES = NamesOf("Frame"), LINE_SPRITES = NamesOf("Progress");

    const float Swap = 0.3f;

    /// <summary>The step that is shown.</summary>
    int _currentIapKeyIndex;

    bool IsOngoing => DataRepository.Event.IsOngoing(type);

    static string[] NamesOf(string part) => [.. Enumerable.Range(0, 4).Select(step => $"Event_Promotion_{part}_{step}")];

    /// <summary>Colours and goods.</summary>
    protected abstract void ShowGoods(int step, List<Item> goods);

    protected static void Paint(string colour, params IEnumerable<Image> parts)
    {
        foreach (var part in parts) part.Color = Util.HtmlToColor(colour);
    }

    /// <summary>What comes to wear, or the emeralds for a look that the player has.</summary>
    protected static void ShowLook(Image place, Image icon, List<Item> goods)
    {
        var (skin, emeralds) = (goods.OfType<ProfileSkinItem>().FirstOrDefault(), goods.Find(item => item.Type == Define.ItemType.Emerald));
        place.Object.Active = skin != null || emeralds != null;
        place.Object.GetInChildren<Label>(inactive: true)!.Text = $"{emeralds?.Amount}";
        if (skin != null) Pictures.ApplyProfileSkin(icon, skin.ProfileSkinType, skin.ProfileSkinId);
        else icon.Sprite = Pictures.GetItemSprite(Define.ItemType.Emerald);
    }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.BG).AddButtonEvent(Exit);
    }

    void Buy()
    {
        if (IsOngoing) Managers.PurchaseProduct(products[_currentIapKeyIndex]);
        else
        {
            Exit();
            UI.ShowTextNotify("event_mbr_claim_invalid");
        }
    }

    public override void Init()
    {
        base.Init();
        UpdateTimer();
        UpdateUI(pop: false);
        this.SetListener(GameObserverType.Game.TIMER, UpdateTimer);
        this.SetListener(GameObserverType.Event.ON_DATA_UPDATE, () => UpdateUI(pop: true));
    }

    void UpdateTimer() => GetTextMesh(Texts.TimerText).Text = TextUtils.GetRemainHourFormat2(EventUtils.GetPromotionLeft(type));

    /// <summary>The first pack that the player has not bought. After the last one nothing changes.</summary>
    /// <returns>It is another one than before.</returns>
    bool SetPromoIapKeyIndex()
    {
        var before = _currentIapKeyIndex;
        var next = Array.FindIndex(products, product => (UserEvent.Instance.GetUserEvent(type)?.GetIAPPurchaseCount(product) ?? 0) < 1);
        if (next >= 0) _currentIapKeyIndex = next;
        return _currentIapKeyIndex != before;
    }

    /// <param name="pop">The popup is open, and somebody may look.</param>
    void UpdateUI(bool pop)
    {
        var isNew = SetPromoIapKeyIndex();
        if (!pop) Refresh();
        if (!IsOngoing) Exit();
        else if (pop && isNew) StartRoutine(Change());
    }

    /// <summary>One pack goes, the next one comes.</summary>
    IEnumerator Change()
    {
        KeepGuard(true);
        yield return Panel.ScaleTo(0, Swap).Ease(Ease.InBack);
        Refresh();
        yield return Panel.ScaleTo(1, Swap).Ease(Ease.OutBack);
        KeepGuard(false);
    }

    void Refresh()
    {
        var step = _currentIapKeyIndex;
        GetButton(Buttons.PurchaseBtn).AddButtonEvent_IAP(Buy, products[step]);
        var title = GetTextMesh(Texts.TitleText);
        title.Say(nameKey);
        title.Text += $" {Words.Embed(TextUtils.Number09ToRoman(step + 1))}";
        GetTextMesh(Texts.OriginPriceText).Text = TextUtils.GetProductLocalPrice(originPrices[step]);
        GetTextMesh(Texts.PromoPriceText).Text = TextUtils.GetProductLocalPrice(products[step]);
        GetTextMesh(Texts.WorthText).Text = $"{discounts[step]}%";
        foreach (var (part, sprites) in new[] { (Images.Title, TITLE_SPRITES), (Images.Frame, FRAME_SPRITES), (Images.Line, LINE_SPRITES) })
            GetImage(part).Sprite = Pictures.Load<Sprite>(sprites[step]);
        ShowGoods(step, [.. Purchases.ContentsOf(DataRepository.Event.GetEventInValid(type), products[step]).Select(item => Purchases.Exchange(Me, item))]);
    }
}
