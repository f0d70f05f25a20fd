namespace Game;

/// <summary>What golden bones buy.</summary>
public class MutantBossRaid_Gacha_Popup : EventGachaPopup
{
    public new enum Buttons { BoneShopBtn }
    public new enum Texts { CoinCountText }

    const int DesertTheme = 6;

    protected override EventType Event => EventType.MBR;

    protected override string NoCoins => "event_mbr_nobone";

    protected override (string, string) Chances => ("gacha_prob_goldbone", "gacha_prob_desc_eventmbr");

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.BoneShopBtn).AddButtonEvent(() => UI.ShowPopupUI<MutantBossRaid_IAP_Popup>());
    }

    protected override void Dress(UI_ShopStockItem item)
    {
        var (card, shadow) = Running!.Theme == DesertTheme ? ("#EECC8B", "#B08C4C") : ("#B7A2DE", "#7C66A8");
        item.SetDesign(card, "#FFFFFF", shadow, Pictures.GetItemSprite(Define.ItemType.GoldBone));
    }

    protected override List<Item> PickupsOf(ShopModuleData data) => data.GachaPickup >= 0 ? [data.GachaItems[data.GachaPickup]] : [];

    protected override void ShowCoins(int coins) => GetTextMesh(Texts.CoinCountText).Text = $"{coins}";
}
