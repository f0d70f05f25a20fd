namespace Game;

/// <summary>Prizes of a place in a ranking, one picture for each kind.</summary>
static class EventPrizes
{
    /// <summary>Medals first. The line that names them shows only when there are any.</summary>
    public static void Show(SceneObject place, Item[]? rewards)
    {
        place.Parent!.Active = rewards is { Length: > 0 };
        Show(place, "EventRankingItem", (rewards ?? []).OrderBy(item => item.Type == Define.ItemType.Medal ? -1 : (int)item.Type), same => same.First().Amount);
    }

    /// <summary>What the present place would bring. Whoever has none yet is promised nothing.</summary>
    public static void ShowPromise(SceneObject place, Item[]? rewards)
    {
        place.Parent!.Active = rewards is { Length: > 0 };
        Show(place, rewards);
    }

    /// <summary>What has been won, all of a kind together.</summary>
    public static void ShowWon(SceneObject place, IEnumerable<Item> rewards) =>
        Show(place, "EventRankingClaimItem", rewards, same => same.Sum(item => Math.Max(1, item.Amount)));

    static void Show(SceneObject place, string template, IEnumerable<Item> rewards, Func<IEnumerable<Item>, int> count)
    {
        Pictures.DestroyInChild(place);
        foreach (var same in rewards.GroupBy(item => item.Type))
        {
            var prize = Pictures.Instantiate(template, place)!;
            Pictures.ApplyIconImage(prize.Get<Image>()!, same.First());
            var text = prize.GetInChildren<Label>(inactive: true)!;
            SayAmount(text, same.First(), count(same));
            text.Object.Active = same.Key != Define.ItemType.Medal;
        }
    }

    /// <summary>Of a look it is said how long it is lent; one that stays needs no words.</summary>
    public static void SayAmount(Label text, Item item, int amount)
    {
        var lent = item as HomeSkinItem;
        if (lent == null) text.SayNumber($"{amount}");
        else text.SayWords(lent.limitDataDay > 0 ? $"{Words.Embed($"{lent.limitDataDay}")} {Words.GetText("day")}" : "");
    }
}
