namespace Game;

/// <summary>The lucky packs: dice, and something to wear in the chat, tried on at once.</summary>
public class BoardReward_Promotion_Popup() : EventPromotionPopup(EVENT_TYPE, "board_promo_name", _promo_iap_keys, _promo_origin_price_iap_key, _promoDiscount)
{
    public new enum Images { PageBG, RewardBG, RewardLine, DiceItem, GoldDiceItem, SkinItem, ProfileSkinIcon }

    const EventType EVENT_TYPE = EventType.BoardReward;

    /// <summary>Worn in the months of the undead.</summary>
    const int SeasonSkin = 39;

    static readonly string[] _promo_iap_keys =
        ["zorvik_event_board_promo_1", "zorvik_event_board_promo_2", "zorvik_event_board_promo_3", "zorvik_event_board_promo_4"];

    static readonly string[] _promo_origin_price_iap_key =
        ["zorvik_event_postapocalypse_goldclaw_2", "zorvik_event_mini_coin_50", "zorvik_event_board_dice3", "zorvik_event_besthunter_passpack_1"];

    static readonly int[] _promoDiscount = [300, 300, 200, 350];

    protected override void ShowGoods(int step, List<Item> goods)
    {
        ShowCount(Images.DiceItem, goods, Define.ItemType.BoardDice);
        ShowCount(Images.GoldDiceItem, goods, Define.ItemType.BoardGoldDice);
        ShowLook(GetImage(Images.SkinItem), GetImage(Images.ProfileSkinIcon), goods);
        TryOn(goods.OfType<ProfileSkinItem>().FirstOrDefault());
        Paint(PAGE_BG_COLORS[step], GetImage(Images.PageBG));
        Paint(REWARD_BG_COLORS[step], GetImage(Images.RewardBG));
        Paint(REWARD_LINE_COLORS[step], GetImage(Images.RewardLine));
        Paint(ITEM_COLORS[step], GetImage(Images.DiceItem), GetImage(Images.GoldDiceItem), GetImage(Images.SkinItem));
    }

    void ShowCount(Images panel, List<Item> goods, Define.ItemType type)
    {
        var item = goods.Find(item => item.Type == type);
        GetImage(panel).Object.Active = item != null;
        GetImage(panel).Object.GetInChildren<Label>(inactive: true)!.Text = $"{item?.Amount}";
    }

    /// <summary>The player as others would see them with the pack.</summary>
    void TryOn(ProfileSkinItem? sold)
    {
        var season = TribeDefine.CurrentSeason == TribeDefine.Season.Undead ? SeasonSkin : 0;
        int Look(ProfileSkinType type) => sold?.ProfileSkinType == type ? sold.ProfileSkinId : season;
        foreach (var line in Object.GetAllInChildren<PreviewObject>())
        {
            line.SetSkin(Look(ProfileSkinType.ProfileBackground), Look(ProfileSkinType.ProfileFrame), Look(ProfileSkinType.SpeechBubbleBackground),
                Look(ProfileSkinType.SpeechBubbleFrame));
            line.SetUser();
        }
        // Empty, a frame would look like a picture that is missing.
        var wearer = Part<UI_UnitImage>("Wearer");
        wearer.Object.Active = sold is { ProfileSkinType: ProfileSkinType.ProfileFrame or ProfileSkinType.ProfileBackground };
        wearer.SetUnitInfo(Me.GetMyZorvik()?.Status.Skin);
    }
}
