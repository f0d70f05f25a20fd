namespace Game;

/// <summary>The adventurer's packs: coins and helpers, and an emoji in the first one.</summary>
public class Adventure_Promotion_Popup() : EventPromotionPopup(EVENT_TYPE, "adventure_promo_name", _promo_iap_keys, _promo_origin_price_iap_key, _promoDiscount)
{
    public new enum Images { PageBG, RewardBG, RewardLine, CoinBadge, EmojiBadge, Emoji }

    const EventType EVENT_TYPE = EventType.Adventure;

    static readonly string[] _promo_iap_keys =
        ["zorvik_event_mini_triple_promo_1", "zorvik_event_mini_triple_promo_2", "zorvik_event_mini_triple_promo_3", "zorvik_event_mini_triple_promo_4"];

    static readonly string[] _promo_origin_price_iap_key =
        ["zorvik_event_mini_coin_30", "zorvik_event_mini_coin_50", "zorvik_event_mini_coin_100", "zorvik_2xmeatreward_new"];

    static readonly int[] _promoDiscount = [660, 380, 430, 450];

    Image _goldCoinItem => GetImage(Images.CoinBadge);

    Image _emojiItem => GetImage(Images.EmojiBadge);

    /// <summary>One thing stands out, and the others lie below it.</summary>
    protected override void ShowGoods(int step, List<Item> goods)
    {
        var emoji = step == 0 ? goods.OfType<EmojiItem>().FirstOrDefault() : null;
        (_emojiItem.Object.Active, _goldCoinItem.Object.Active) = (emoji != null, emoji == null);
        if (emoji != null) Pictures.ApplyEmojiImage(GetImage(Images.Emoji), emoji.EmojiId, -1);
        else _goldCoinItem.Object.GetInChildren<Label>()!.Text = $"{goods.Find(item => item.Type == Define.ItemType.MiniGameCoin)?.Amount}";

        var others = goods.FindAll(item => item.Type != (emoji != null ? Define.ItemType.Emoji : Define.ItemType.MiniGameCoin));
        var rewardContent = Part("Rewards").Children;
        foreach (var (i, place) in rewardContent.Index())
        {
            place.Active = i < others.Count;
            if (!place.Active) continue;
            place.Part<Image>("Icon").Sprite = Pictures.GetItemSprite(others[i].Type);
            place.GetInChildren<Label>()!.Text = $"{others[i].Amount}";
        }
        Paint(PAGE_BG_COLORS[step], GetImage(Images.PageBG));
        Paint(REWARD_BG_COLORS[step], GetImage(Images.RewardBG));
        Paint(REWARD_LINE_COLORS[step], GetImage(Images.RewardLine));
        Paint(ITEM_COLORS[step], [_goldCoinItem, _emojiItem, .. rewardContent.Select(place => place.Get<Image>()!)]);
    }
}
