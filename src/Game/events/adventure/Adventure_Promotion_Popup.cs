namespace Game;

/// <summary>The adventurer's packs: coins and helpers, and an emoji in the first one.</summary>
public class Adventure_Promotion_Popup : EventPromotionPopup
{
    public new enum Images { PageBG, RewardBG, RewardLine, CoinBadge, EmojiBadge, Emoji }

    protected override EventType Event => EventType.Adventure;

    protected override string NameKey => "adventure_promo_name";

    protected override Step[] Steps { get; } =
    [
        new("zorvik_event_mini_triple_promo_1", "zorvik_event_mini_coin_30", 660),
        new("zorvik_event_mini_triple_promo_2", "zorvik_event_mini_coin_50", 380),
        new("zorvik_event_mini_triple_promo_3", "zorvik_event_mini_coin_100", 430),
        new("zorvik_event_mini_triple_promo_4", "zorvik_2xmeatreward_new", 450),
    ];

    /// <summary>One thing stands out, and the others lie below it.</summary>
    protected override void ShowGoods(List<Item> goods)
    {
        var emoji = Current == 0 ? goods.OfType<EmojiItem>().FirstOrDefault() : null;
        (GetImage(Images.EmojiBadge).Object.Active, GetImage(Images.CoinBadge).Object.Active) = (emoji != null, emoji == null);
        if (emoji != null) Pictures.ApplyEmojiImage(GetImage(Images.Emoji), emoji.EmojiId, -1);
        else GetImage(Images.CoinBadge).Object.GetInChildren<Label>()!.Text = $"{goods.FirstOrDefault(item => item.Type == Define.ItemType.MiniGameCoin)?.Amount}";

        var others = goods.FindAll(item => item.Type != (emoji != null ? Define.ItemType.Emoji : Define.ItemType.MiniGameCoin));
        var places = Object.FindChild("Rewards")!.Children;
        foreach (var (i, place) in places.Index())
        {
            place.Active = i < others.Count;
            if (!place.Active) continue;
            Util.FindChild<Image>(place, "Icon", true)!.Sprite = Pictures.GetItemSprite(others[i].Type);
            place.GetInChildren<Label>()!.Text = $"{others[i].Amount}";
        }
        Paint(GetImage(Images.PageBG), GetImage(Images.RewardBG), GetImage(Images.RewardLine),
            [.. places.Select(place => place.Get<Image>()!), GetImage(Images.CoinBadge), GetImage(Images.EmojiBadge)]);
    }
}
