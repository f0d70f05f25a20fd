namespace Game;

/// <summary>The lucky packs: dice, and something to wear in the chat, tried on at once.</summary>
public class BoardReward_Promotion_Popup : EventPromotionPopup
{
    public new enum Images { PageBG, RewardBG, RewardLine, DiceItem, GoldDiceItem, SkinItem, ProfileSkinIcon }

    /// <summary>Worn in the months of the undead.</summary>
    const int SeasonSkin = 39;

    protected override EventType Event => EventType.BoardReward;

    protected override string NameKey => "board_promo_name";

    protected override Step[] Steps { get; } =
    [
        new("zorvik_event_board_promo_1", "zorvik_event_postapocalypse_goldclaw_2", 300),
        new("zorvik_event_board_promo_2", "zorvik_event_mini_coin_50", 300),
        new("zorvik_event_board_promo_3", "zorvik_event_board_dice3", 200),
        new("zorvik_event_board_promo_4", "zorvik_event_besthunter_passpack_1", 350),
    ];

    protected override void ShowGoods(List<Item> goods)
    {
        var skin = goods.OfType<ProfileSkinItem>().FirstOrDefault();
        ShowCount(Images.DiceItem, goods, Define.ItemType.BoardDice);
        ShowCount(Images.GoldDiceItem, goods, Define.ItemType.BoardGoldDice);
        GetImage(Images.SkinItem).Object.Active = skin != null;
        if (skin != null) Pictures.ApplyProfileSkin(GetImage(Images.ProfileSkinIcon), skin.ProfileSkinType, skin.ProfileSkinId);
        TryOn(skin);
        Paint(GetImage(Images.PageBG), GetImage(Images.RewardBG), GetImage(Images.RewardLine), [GetImage(Images.DiceItem), GetImage(Images.GoldDiceItem), GetImage(Images.SkinItem)]);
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
            line.SetSkin(Look(ProfileSkinType.ProfileBackground), Look(ProfileSkinType.ProfileFrame), Look(ProfileSkinType.SpeechBubbleBackground), Look(ProfileSkinType.SpeechBubbleFrame));
            line.SetUser();
        }
    }
}
