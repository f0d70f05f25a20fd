namespace Server;

/// <summary>Gifts wait in the mailbox until the player takes them.</summary>
public static class Mail
{
    /// <summary>The words in a mail with something that waited elsewhere.</summary>
    const string LateText = "mail_late";

    static readonly Dictionary<Define.ItemType, Define.FeverType> _boosts = new()
    {
        [Define.ItemType.CoolTimeFever] = Define.FeverType.CoolTime,
        [Define.ItemType.MutationRateFever] = Define.FeverType.Mutation,
    };

    /// <summary>One mail for each. What cannot wait in a mailbox is the player's at once.</summary>
    /// <param name="from">The text that says where it comes from.</param>
    public static void Send(PlayerDocument to, IEnumerable<Item> items, string from = "")
    {
        foreach (var item in items)
            if (item is EggItem egg) SendEggs(to.Player, egg, from);
            else if (Goods.IsCountable(item)) Send(to.Player, item.Type, item.Amount, from);
            else Goods.Give(to, item);
    }

    /// <summary>For what an event has brought.</summary>
    public static string NameOf(EventType type) => $"event_schedule_name_{type}".ToLowerInvariant();

    /// <summary>
    /// What the player could have collected before. There may be much of it, so each kind has one mail; coins wait there for
    /// the next round of their event.
    /// </summary>
    public static void SendLate(PlayerDocument to, List<Item> items)
    {
        var sums = items.ToLookup(item => Goods.IsCountable(item) || EventCoins.Are(item.Type));
        foreach (var kind in sums[true].GroupBy(item => item.Type)) Send(to.Player, kind.Key, kind.Sum(item => item.Amount), LateText);
        Send(to, sums[false], LateText);
    }

    public static void Send(User player, Define.ItemType type, int amount, string from = "")
    {
        var boost = _boosts.GetValueOrDefault(type);
        Add(player, new OtherRewardData
        {
            RewardType = (int)type, RewardValue = boost == 0 ? amount : amount * FeverTime.BoostMinutes, FeverType = boost, InfoText = from,
        });
    }

    static void SendEggs(User player, EggItem item, string from)
    {
        for (var i = 0; i < Math.Max(1, item.Amount); i++) SendEgg(player, ItemEggs.Make(player, item), from);
    }

    /// <summary>The egg gets its number now, so that it is the same one when it reaches the incubator.</summary>
    public static void SendEgg(User player, EggStatus egg, string from = "")
    {
        egg.Id = ++player.EggCounter;
        Add(player, new OtherRewardData { RewardType = (int)Define.ItemType.Egg, RewardValue = 1, RewardEgg = egg, InfoText = from });
    }

    static void Add(User player, OtherRewardData mail)
    {
        mail.Id = ++player.RewardCounter;
        player.OtherRewardDatas.Add(mail);
    }
}
