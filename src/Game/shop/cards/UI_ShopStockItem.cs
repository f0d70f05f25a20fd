namespace Game;

/// <summary>One thing in a shop that takes coins of the game. A tap asks how many; the shop itself then buys.</summary>
public class UI_ShopStockItem : Component
{
    static readonly Color Short = Tones.Bad;

    Button _button = null!;
    Image _slotImage = null!, _iconImage = null!, _costImage = null!, _shadowImage = null!, _outlineImage = null!;
    Image? _discountImage;
    Label _remainText = null!, _priceText = null!, _amountText = null!;
    Label? _discountText;
    GrayscaleEffect _effect = null!;

    protected override void OnCreate()
    {
        (_button, _slotImage, _effect) = (Get<Button>()!, Get<Image>()!, Object.GetOrAdd<GrayscaleEffect>());
        (_remainText, _priceText, _amountText) = (Part<Label>("RemainText"), Part<Label>("PriceText"), Part<Label>("AmountText"));
        (_iconImage, _costImage, _shadowImage, _outlineImage) = (Part<Image>("Icon"), Part<Image>("CostIcon"), Part<Image>("Shadow"), Part<Image>("Outline"));
        (_discountImage, _discountText) = (FindChild<Image>("Discount"), FindChild<Label>("DiscountText"));
    }

    /// <summary>Of a limited stock.</summary>
    /// <param name="point">What the player has to pay with.</param>
    /// <param name="discount">In percent.</param>
    public void Init(ShopItem item, int point, int id, int purchaseCount, int discount, Action<int>? onAvailablePurchase)
    {
        if (item.Item is EmojiItem emoji && Me.Emojis.Contains(emoji.EmojiId)) purchaseCount = 1;
        var (price, left) = (item.GetPrice(discount), item.Left(purchaseCount));
        if (left > 0) Offer(item, price, point, left, onAvailablePurchase);
        else SellOut();
        Describe(item.Item, item.IsUnlimited ? "∞" : $"{left}", left > 0 && point < price, discount);
    }

    /// <summary>Of a stock without an end.</summary>
    /// <param name="itemMax">As many as the player can pay for.</param>
    public void Init(ShopItem item, int point, int itemMax, Action<int>? onAvailablePurchase)
    {
        Offer(item, item.Price, point, itemMax, onAvailablePurchase, mustAfford: true);
        Describe(item.Item, "∞", itemMax < 1, 0);
    }

    void Offer(ShopItem item, int price, int point, int most, Action<int>? buy, bool mustAfford = false)
    {
        _priceText.SayNumber($"{price}");
        _effect.SetSaturation(1);
        _button.AddButtonEvent(() =>
        {
            if (mustAfford && point < price) UI.ShowTextNotify("noti_text_7");
            else UI.ShowPopupUI<ShopItemPurchase_Popup>().InitProduct(item.Item, _costImage.Sprite, price, point, most, count => buy?.Invoke(count));
        });
    }

    void SellOut()
    {
        _priceText.Say("shop_soldout");
        _effect.SetSaturation(0);
        _button.ClearListeners();
    }

    void Describe(Item item, string left, bool isShort, int discount)
    {
        Pictures.ApplyIconImage(_iconImage, item);
        _amountText.Text = TextUtils.FormatNumberWithUnits(item.Amount);
        _priceText.Color = isShort ? Short : Tones.Ink;
        _remainText.Say("shop_remain", left);
        _discountImage?.Object.Active = discount > 0;
        _discountText?.Text = $"-{discount}%";
    }

    // --- How the shop wants it to look

    public void SetDesign(string slotColor, string outlineColor, string shadowColor, Sprite? costSpr) =>
        SetDesign(slotColor, outlineColor, Util.HtmlToColor(shadowColor), costSpr);

    public void SetDesign(string slotColor, string outlineColor, Color shadowColor, Sprite? costSpr)
    {
        (_slotImage.Color, _outlineImage.Color, _shadowImage.Color) = (Util.HtmlToColor(slotColor), Util.HtmlToColor(outlineColor), shadowColor);
        _costImage.Sprite = costSpr;
    }

    public void SetIcon(Vector2 size, Vector3 position)
    {
        _costImage.Object.Rect!.SizeDelta = size;
        _costImage.Object.LocalPosition = position;
    }
}
