namespace Game;

/// <summary>The explorer's packs: golden claws, with a view of the looks that they lead to.</summary>
public class PostApocalypse_Promotion_Popup : EventPromotionPopup
{
    public new enum Images { RewardSpace, Reward, RewardOutline, RewardItemSlot, Thema_BG }
    public new enum Texts { GoldenClawCountText }

    protected override EventType Event => EventType.PostApocalypse;

    protected override string NameKey => "postapocalypse_promo_name";

    protected override Step[] Steps { get; } =
    [
        new("zorvik_event_postapocalypse_promo_1", "zorvik_event_postapocalypse_goldclaw_2", 275),
        new("zorvik_event_postapocalypse_promo_2", "zorvik_eggpack_lvl1_3", 275),
        new("zorvik_event_postapocalypse_promo_3", "zorvik_event_board_dice3", 300),
        new("zorvik_event_postapocalypse_promo_4", "zorvik_event_besthunter_passpack_1", 325),
    ];

    protected override string[][] Colors { get; } =
    [
        ["#FFEDC6", "#FEEAB7", "#FEA440", "#FFB455"],
        ["#FDD6CB", "#F1BF99", "#F1863C", "#FDA465"],
        ["#FDD6CB", "#FF987E", "#FD5E2A", "#FF5B49"],
        ["#F1D2FF", "#EABFFF", "#BA63E2", "#BE6EE7"],
    ];

    public override void FirstSetting()
    {
        base.FirstSetting();
        if (DataRepository.Event.GetEventInValid(Event) is not { } running) return;
        GetImage(Images.Thema_BG).Sprite = Pictures.Load<Sprite>($"PA_Thema_{running.Theme}_BG");
        ShowLooks(running);
    }

    /// <summary>The egg that only the machine has comes first; the others are for amber or at the end of the gift chain.</summary>
    void ShowLooks(Event running)
    {
        var prestigeEggSkin = running.MetaData.ShopData.GachaItems.OfType<HomeSkinItem>().FirstOrDefault();
        var homeSkinItems = DataRepository.Event.PostApocalypseData.AmberShopItems.GetValueOrDefault(running.Theme, []).Values.Select(goods => goods.Item)
            .Prepend(running.MetaData.RollingRewardHomeSkin?.homeSkinItem).OfType<HomeSkinItem>().ToList();
        foreach (var place in Object.GetAllInChildren<UIHomeSkinImage>(inactive: true))
            if ((place.Type == HomeSkinType.egg ? prestigeEggSkin : homeSkinItems.Find(item => item.homeSkinType == place.Type)) is { } look) place.SetSkin(look);
    }

    protected override void ShowGoods(List<Item> goods)
    {
        Paint(GetImage(Images.RewardSpace), GetImage(Images.Reward), GetImage(Images.RewardOutline), [GetImage(Images.RewardItemSlot)]);
        GetTextMesh(Texts.GoldenClawCountText).Text = $"{goods.Find(item => item.Type == Define.ItemType.GoldClaw)?.Amount}";
    }
}
