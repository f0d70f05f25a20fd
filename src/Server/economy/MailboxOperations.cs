namespace Server;

/// <summary>What waits in the mailbox is taken here, one by one or all at once.</summary>
public static class MailboxOperations
{
    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/mailbox-field-claim"] = call => ClaimReports(call, call.Player.RewardDatas.FindAll(mail => mail.Id == call.Body.Int("id")));
        api["user/mailbox-field-claim-all"] = call => ClaimReports(call, [.. call.Player.RewardDatas]);
        api["user/mailbox-claim"] = ClaimOne;
        api["user/mailbox-claim-all"] = call => Claim(call, [.. call.Player.OtherRewardDatas]);
        api["user/iap-claim"] = ClaimPurchase;
    }

    // --- Reports of battles

    static void ClaimReports(Call call, List<RewardData> mails)
    {
        var player = call.Player;
        call.Include(nameof(User.RewardDatas));
        var taken = mails.FindAll(mail => mail.RewardEgg is null || TryIncubate(player, mail.RewardEgg));
        player.RewardDatas.RemoveAll(taken.Contains);
        foreach (var (type, amount) in taken.SelectMany(mail => mail.RewardItemList))
            if ((Define.ItemType)type != Define.ItemType.Egg) Goods.Give(call.Document!, new Item((Define.ItemType)type, amount));
    }

    /// <summary>False when the incubator is full; then the egg stays where it is.</summary>
    static bool TryIncubate(User player, EggStatus egg)
    {
        if (player.EggDatas.Count >= Breeding.MaxEggCount(player)) return false;
        Breeding.Incubate(player, egg);
        player.EggDatas.Add(egg);
        player.SortingEggDatas();
        Counters.Add(player, QuestConditionType.EGG_GET);
        return true;
    }

    // --- Gifts

    static void ClaimOne(Call call)
    {
        var id = call.Body.Int("id");
        Claim(call, [call.Player.OtherRewardDatas.Find(mail => mail.Id == id) ?? throw new Refusal(NetworkErrorCode.InboxNotFound, $"no mail {id}")]);
    }

    static void Claim(Call call, List<OtherRewardData> mails)
    {
        call.Include(nameof(User.OtherRewardDatas));
        var old = mails.FindAll(mail => mail.ExpiredAt <= call.Now);
        var taken = mails.Except(old).Where(mail => TryTake(call, mail)).Concat(old).ToHashSet();
        call.Player.OtherRewardDatas.RemoveAll(taken.Contains);
        if (taken.Any(mail => EventCoins.Are((Define.ItemType)mail.RewardType))) EventOperations.SendAll(call);
        if (old.Count == 0) return;
        var bones = new Item(Define.ItemType.Bone, DataRepository.Instance.ConstantsData.BonesForExpired * old.Count);
        Goods.Give(call.Document!, bones);
        call.Send("ReplacedItems", new[] { bones });
    }

    static bool TryTake(Call call, OtherRewardData mail)
    {
        if (mail.RewardEgg is not null) return TryIncubate(call.Player, mail.RewardEgg);
        var amount = mail.FeverType == 0 ? mail.RewardValue : mail.RewardValue / FeverTime.BoostMinutes;
        Goods.Give(call.Document!, new Item((Define.ItemType)mail.RewardType, amount));
        return true;
    }

    // --- Things bought

    /// <summary>Asked twice, it is answered twice and paid once.</summary>
    static void ClaimPurchase(Call call)
    {
        var player = call.Player;
        call.Include(nameof(User.IapRewardDatas));
        var place = player.IapRewardDatas.FindIndex(mail => mail.Id == call.Body.Int("id"));
        if (place < 0) return;
        var contents = Purchases.ContentsOf(player, player.IapRewardDatas[place].Key, place);
        player.IapRewardDatas.RemoveAt(place);
        Mail.Send(call.Document!, contents.OfType<EggItem>());
        foreach (var item in contents)
            if (item is not EggItem) Goods.Give(call.Document!, item);
    }
}
