namespace Game;

/// <summary>Asks how many of a thing the player wants.</summary>
public class ShopItemPurchase_Popup : UI_Popup
{
    public enum Buttons { MinusBtn, PlusBtn, BuyBtn }
    public enum Images { ItemIcon, PointIcon }
    public enum Texts { ItemCountText, ItemNameText, ItemInfoText, PriceText }

    static readonly Color Short = Tones.BadOnDark;

    TextInput _countInput = null!;
    Slider _slider = null!;
    int _itemPrice, _point, _maxPurchase = 1;
    Action<int>? _onBuyAction;

    int Count => (int)_slider.Value;

    /// <summary>Many dear things cost more than fits into 32 bits.</summary>
    long Price => (long)Count * _itemPrice;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.MinusBtn).AddButtonEvent(() => AddCount(-1));
        GetButton(Buttons.PlusBtn).AddButtonEvent(() => AddCount(1));
        GetButton(Buttons.BuyBtn).AddButtonEvent(BuyItem);
        _countInput = Part<TextInput>("CountInput");
        _slider = Part<Slider>("Slider");
        _slider.Changed += _ => Refresh();
        _countInput.Ended += text => SetCount(int.TryParse(text, out var count) ? count : 1);
    }

    public void InitProduct(Item productItem, Sprite? costSpr, int price, int point, int maxPurchase, Action<int> onBuy)
    {
        (_itemPrice, _point, _maxPurchase, _onBuyAction) = (price, point, maxPurchase, onBuy);
        (_slider.Min, _slider.Max) = (1, maxPurchase);
        GetImage(Images.PointIcon).Sprite = costSpr;
        Pictures.ApplyIconImage(GetImage(Images.ItemIcon), productItem);
        GetTextMesh(Texts.ItemCountText).Text = $"{productItem.Amount}";
        var name = GetTextMesh(Texts.ItemNameText);
        name.SayWords(Words.GetItemName(productItem));
        Explain(productItem.Type);
        SetCount(1);
    }

    void Explain(Define.ItemType type)
    {
        var (info, key) = (GetTextMesh(Texts.ItemInfoText), $"{type}_iteminfo".ToLowerInvariant());
        info.Object.Active = Words.HasText(key);
        if (info.Object.Active) info.Say(key);
    }

    public void AddCount(int delta) => SetCount(Count + delta);

    void SetCount(int count)
    {
        _slider.Value = Math.Clamp(count, 1, _maxPurchase);
        Refresh();
    }

    void Refresh()
    {
        _countInput.Text = $"{Count}";
        var price = GetTextMesh(Texts.PriceText);
        (price.Text, price.Color) = ($"{Price}", _point < Price ? Short : Color.White);
        GetButton(Buttons.MinusBtn).Interactable = Count > 1;
        GetButton(Buttons.PlusBtn).Interactable = Count < _maxPurchase;
    }

    public void BuyItem()
    {
        if (_point < Price)
        {
            UI.ShowTextNotify("shop_notenough_money");
            return;
        }
        // Another finger must not buy the same again while the popup leaves.
        GetButton(Buttons.BuyBtn).Interactable = false;
        _onBuyAction?.Invoke(Count);
        Exit();
    }
}
