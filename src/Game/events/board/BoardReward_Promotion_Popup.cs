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
        new("zorvik_event_board_promo_1", "zorvik_event_postapocalypse_goldclaw_2", 300, ["#FEEDC6", "#FDEAB7", "#FEA440", "#FFB75D"]),
        new("zorvik_event_board_promo_2", "zorvik_event_mini_coin_50", 300, ["#FFE1C9", "#FFD5B6", "#F18945", "#FA9751"]),
        new("zorvik_event_board_promo_3", "zorvik_event_board_dice3", 200, ["#FFD3C9", "#FFB9A7", "#FD6955", "#FF7664"]),
        new("zorvik_event_board_promo_4", "zorvik_event_besthunter_passpack_1", 350, ["#F1D2FF", "#EABFFF", "#BA63E2", "#BE6EE7"]),
    ];

    protected override void ShowGoods(Step step)
    {
        var goods = DataRepository.Instance.IAPData.IAP.GetValueOrDefault(step.Product, []);
        var skin = goods.OfType<ProfileSkinItem>().FirstOrDefault();
        ShowCount(Images.DiceItem, goods, Define.ItemType.BoardDice);
        ShowCount(Images.GoldDiceItem, goods, Define.ItemType.BoardGoldDice);
        GetImage(Images.SkinItem).Object.Active = skin != null;
        if (skin != null) Pictures.ApplyProfileSkin(GetImage(Images.ProfileSkinIcon), skin.ProfileSkinType, skin.ProfileSkinId);
        TryOn(skin);
        foreach (var (part, colour) in new[] { Images.PageBG, Images.RewardBG, Images.RewardLine }.Zip(step.Colors)) GetImage(part).Color = Util.HtmlToColor(colour);
        foreach (var panel in new[] { Images.DiceItem, Images.GoldDiceItem, Images.SkinItem }) GetImage(panel).Color = Util.HtmlToColor(step.Colors[3]);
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
