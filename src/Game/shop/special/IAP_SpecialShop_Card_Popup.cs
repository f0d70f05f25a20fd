namespace Game;

/// <summary>Several packages, one below the other.</summary>
public class IAP_SpecialShop_Card_Popup : OfferPage
{
    readonly List<UI_SpecialShopCard_Base> _cards = [];
    ScrollView _scrollRect = null!;

    protected override DateTimeOffset End =>
        Data.TabType == IAPTabType.Early ? new DateTimeOffset(Me.CreatedDate.UtcDateTime.Date.AddDays(User.NewcomerDays), TimeSpan.Zero) : base.End;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _scrollRect = Object.GetInChildren<ScrollView>()!;
    }

    public override void RefreshUI()
    {
        base.RefreshUI();
        ClearCards();
        foreach (var product in Data.ProductInfoList)
        {
            var card = Pictures.Instantiate($"UI_SpecialShopCard_{Data.PageDetailType}", _scrollRect.Content)?.Get<UI_SpecialShopCard_Base>();
            if (card == null) continue;
            card.SetData(product, Data.TabType, Redraw);
            _cards.Add(card);
        }
        _scrollRect.Position01 = Vector2.UnitY;
        GetImage(Images.BG).Sprite = Pictures.Load<Sprite>($"IAP_{Data.TabType}_Tab_BG");
        GetTextMesh(Texts.TitleText).Say($"iap_{Data.TabType.ToString().ToLowerInvariant()}_tab_title");
    }

    void ClearCards()
    {
        foreach (var card in _cards) Pictures.Destroy(card.Object);
        _cards.Clear();
    }
}
