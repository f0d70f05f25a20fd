namespace Game;

/// <summary>One package of a list, with a picture, what it holds, and its price.</summary>
public abstract class UI_SpecialShopCard_Base : UI_Base
{
    public enum Buttons { MainImage, PurchaseBtn }
    public enum Texts { TitleText, PriceText, BenefitText, DescText }

    /// <summary>Said to those who have not come far enough.</summary>
    static readonly Dictionary<ShowCondition, string> Needs = new()
    {
        [ShowCondition.MapClearlv1] = "iap_need_clear_map_1",
        [ShowCondition.MapClearlv5] = "iap_need_clear_map_5",
        [ShowCondition.BestLevelAtLeast50] = "iap_need_level_50",
        [ShowCondition.First7Days] = "iap_first_days_over",
    };

    protected static readonly Color Grey = new(0.5f, 0.5f, 0.5f);

    /// <summary>Words on the card, and on one that is dark because it is for later.</summary>
    static readonly Color Ink = Color.Parse("#42281F"), Shell = Color.Parse("#FFF8E9");

    ScrollView _scrollRect = null!;

    protected Image MainImage => GetButton(Buttons.MainImage).Get<Image>()!;

    protected override void OnCreate()
    {
        base.OnCreate();
        _scrollRect = Object.GetInChildren<ScrollView>(inactive: true)!;
    }

    /// <summary>The action draws the page anew when the package is bought.</summary>
    public void SetData(ProductInfo info, IAPTabType tabType, Action refresh)
    {
        var (offer, canShow) = (new SpecialOffer(info), Managers.Global.Data.CanShowSpecialShopTab(info.ShowCondition));
        GetTextMesh(Texts.TitleText).Say(offer.ProductKey);
        GetTextMesh(Texts.DescText).Say(offer.ProductKey + "_desc");
        GetTextMesh(Texts.DescText).Color = canShow ? Ink : Shell;
        GetTextMesh(Texts.BenefitText).Text = offer.Benefit;

        var card = Get<Image>()!;
        card.Sprite = Pictures.Load<Sprite>($"IAP_{tabType}_Tab_Card");
        card.Color = canShow ? Color.White : Grey;
        var main = GetButton(Buttons.MainImage);
        main.AddButtonEvent(() => UI.ShowItemInfoPanel(main, info.MainItemType));
        ShowPicture(offer, canShow);

        var shelf = _scrollRect.Get<Image>()!;
        shelf.Sprite = Assets.Find<Sprite>($"IAP_{tabType}_Card_items_BG");
        shelf.Enabled = shelf.Sprite != null;
        UI_SpecialShop_Item.Fill(_scrollRect, ShownBeside(offer));
        offer.ShowOn(GetButton(Buttons.PurchaseBtn), GetTextMesh(Texts.PriceText), () => MayBuy(info.ShowCondition), refresh);
    }

    protected abstract void ShowPicture(SpecialOffer offer, bool canShow);

    protected virtual IEnumerable<Item> ShownBeside(SpecialOffer offer) => offer.Contents;

    static bool MayBuy(ShowCondition condition)
    {
        if (Managers.Global.Data.CanShowSpecialShopTab(condition)) return true;
        UI.ShowTextNotify(GetConditionNotiText(condition));
        return false;
    }

    static string GetConditionNotiText(ShowCondition condition) => Needs[condition];
}
