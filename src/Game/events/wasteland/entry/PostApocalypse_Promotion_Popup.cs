namespace Game;

/// <summary>The explorer's packs: golden claws and a frame, with a view of the looks that they lead to.</summary>
public class PostApocalypse_Promotion_Popup()
    : EventPromotionPopup(EventType.PostApocalypse, "postapocalypse_promo_name", promo_iap_keys, promo_origin_price_iap_key, postApocalypsePromoDiscount)
{
    public new enum Images { RewardSpace, Reward, RewardOutline, RewardItemSlot, SkinItem, ProfileSkinIcon, Thema_BG }
    public new enum Texts { GoldenClawCountText }

    static readonly string[] promo_iap_keys =
    [
        "zorvik_event_postapocalypse_promo_1", "zorvik_event_postapocalypse_promo_2",
        "zorvik_event_postapocalypse_promo_3", "zorvik_event_postapocalypse_promo_4",
    ];

    static readonly string[] promo_origin_price_iap_key =
        ["zorvik_event_postapocalypse_goldclaw_2", "zorvik_eggpack_lvl1_3", "zorvik_event_board_dice3", "zorvik_event_besthunter_passpack_1"];

    static readonly int[] postApocalypsePromoDiscount = [275, 275, 300, 325];

    static readonly string[]
        rewardSpaceColor = ["#FFEDC6", "#FDD6CB", "#FDD6CB", "#F1D2FF"],
        rewardColor = ["#FEEAB7", "#F1BF99", "#FF987E", "#EABFFF"],
        rewardOutlineColor = ["#FEA440", "#F1863C", "#FD5E2A", "#BA63E2"],
        rewardItemSlotColor = ["#FFB455", "#FDA465", "#FF5B49", "#BE6EE7"];

    public override void FirstSetting()
    {
        base.FirstSetting();
        if (DataRepository.Event.GetEventInValid(EventType.PostApocalypse) is not { } running) return;
        GetImage(Images.Thema_BG).Sprite = Pictures.Load<Sprite>($"PA_Thema_{running.Theme}_BG");
        ShowLooks(running);
    }

    /// <summary>The egg that only the machine has comes first; the others are for amber or at the end of the gift chain.</summary>
    void ShowLooks(Event running)
    {
        var prestigeEggSkin = running.MetaData.ShopData.GachaItems.OfType<HomeSkinItem>().FirstOrDefault();
        var homeSkinItems = DataRepository.Event.PostApocalypseData.AmberShopItems.GetValueOrDefault(running.Theme, []).Values.Select(goods => goods.Item)
            .Prepend(running.MetaData.RollingRewardHomeSkin?.homeSkinItem).OfType<HomeSkinItem>().ToList();
        var homeSkinImages = Object.GetAllInChildren<UIHomeSkinImage>(inactive: true);
        foreach (var place in homeSkinImages)
            if ((place.Type == HomeSkinType.egg ? prestigeEggSkin : homeSkinItems.Find(item => item.homeSkinType == place.Type)) is { } look)
                place.SetSkin(look);
    }

    protected override void ShowGoods(int step, List<Item> goods)
    {
        Paint(rewardSpaceColor[step], GetImage(Images.RewardSpace));
        Paint(rewardColor[step], GetImage(Images.Reward));
        Paint(rewardOutlineColor[step], GetImage(Images.RewardOutline));
        Paint(rewardItemSlotColor[step], GetImage(Images.RewardItemSlot), GetImage(Images.SkinItem));
        ShowLook(GetImage(Images.SkinItem), GetImage(Images.ProfileSkinIcon), goods);
        GetTextMesh(Texts.GoldenClawCountText).Text = $"{goods.Find(item => item.Type == Define.ItemType.GoldClaw)?.Amount}";
    }
}
