namespace Server;

/// <summary>What members give to their tribe, and what the tribe gives back.</summary>
public static class GivingOperations
{
    static readonly TimeSpan _giftLength = TimeSpan.FromHours(24);

    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["tribe/get-inventory"] = TribeOperations.ForMembersOnly((call, tribe, _) => call.Send("tribeInventory", tribe.Data.Inventory));
        api["tribe/donation"] = TribeOperations.ForMembersOnly(Donate);
        api["tribe/donation-shop"] = TribeOperations.ForMembersOnly((call, _, _) => Buy(call));
        api["tribe/gift-claim"] = TribeOperations.ForMembersOnly(ClaimGift);
        api["tribe/chest-claim"] = TribeOperations.ForMembersOnly(ClaimChest);
    }

    static void Donate(Call call, Tribe tribe, TribeMemberInfo mine)
    {
        var items = call.Body.Read<Dictionary<Define.ItemType, int>>("items");
        var worth = 0L;
        foreach (var (type, amount) in items)
        {
            if (amount <= 0 || !Define.DonationValue.TryGetValue(type, out var value)) throw Refusal.Wrong($"{amount} {type} cannot be given");
            Purse.Take(call, type, amount);
            Give(tribe, Enum.Parse<TribeItemType>(type.ToString()), amount);
            worth += (long)value * amount;
        }
        var points = (int)Math.Clamp(Define.TodayDonationPointLimit - call.Player.TribeDonation.TodayPoint, 0, worth);
        call.Player.TribeDonation.Point += points;
        call.Player.TribeDonation.TodayPoint += points;
        mine.Points += points;
        mine.AttendanceDate = call.Now;
        call.Include(nameof(User.Inventory), nameof(User.TribeDonation));
    }

    public static void Give(Tribe tribe, TribeItemType type, int amount) =>
        tribe.Data.Inventory[type] = (int)Math.Min(int.MaxValue, (long)tribe.Data.Inventory.GetValueOrDefault(type) + amount);

    static void Buy(Call call)
    {
        var (id, amount, donation) = (call.Body.Int("id"), call.Body.Int("amount"), call.Player.TribeDonation);
        var shop = DataRepository.Instance.ShopData.TribeDonationShopItems;
        if (id < 1 || id > shop.Count || amount < 1) throw Refusal.Wrong($"nothing to buy at place {id}");
        var item = shop.Values.ElementAt(id - 1);
        var bought = donation.TradeList.GetValueOrDefault(id);
        if (amount > item.Left(bought)) throw Refusal.Short("sold out for this week");
        if ((long)item.Price * amount > donation.Point) throw Refusal.Short("too few points");
        donation.Point -= item.Price * amount;
        donation.TradeList[id] = bought + amount;
        for (var i = 0; i < amount; i++) Goods.Give(call.Document!, item.Item);
        Counters.Add(call.Player, QuestConditionType.TRIBE_PURCHASE_SHOP);
        call.Include(nameof(User.Inventory), nameof(User.TribeDonation));
    }

    /// <summary>A member has bought something that the whole tribe profits from.</summary>
    public static void AddGift(Tribe tribe, int tier, string product, string giver, DateTimeOffset now)
    {
        tribe.Data.Gifts.RemoveAll(gift => gift.ExpireAt <= now.ToUnixTimeSeconds());
        tribe.Data.Gifts.Add(new TribeGiftData
        {
            Id = $"{Guid.NewGuid()}", UserName = giver, IAPKey = product, Tier = tier, CreatedAt = now, ExpireAt = (now + _giftLength).ToUnixTimeSeconds(),
        });
    }

    static void ClaimGift(Call call, Tribe tribe, TribeMemberInfo mine)
    {
        var id = call.Body.Text("id");
        var gift = tribe.Data.Gifts.Find(gift => gift.Id == id && gift.ExpireAt > call.Now.ToUnixTimeSeconds());
        if (gift?.IsFor(mine) == false) throw Refusal.Wrong("the gift is older than the membership");
        call.Include(nameof(User.ClaimedGifts), nameof(User.OtherRewardDatas));
        if (call.IsTooLate(gift is null || call.Player.ClaimedGifts.Contains(id))) return;
        var sheet = DataRepository.Instance.Tribes;
        var item = Draw(sheet.TribeGiftRewardTable[gift!.Tier]);
        Mail.Send(call.Document!, [item], "tribe_gift_box");
        // Gifts that are gone need not be remembered.
        call.Player.ClaimedGifts.RemoveAll(old => !tribe.Data.Gifts.Exists(gift => gift.Id == old));
        call.Player.ClaimedGifts.Add(id);
        Grow(tribe.Data.RewardChest, sheet.TribeGiftExpTable[gift.Tier], call.Now);
        call.Send("reward", item);
    }

    static Item Draw(List<Item> items)
    {
        var lot = Random.Shared.NextDouble() * items.Sum(item => item.Prop);
        // Without weights each is as likely as the others.
        return items.Find(item => (lot -= item.Prop) < 0) ?? items[Random.Shared.Next(items.Count)];
    }

    /// <summary>Above the last level on show the experience runs on.</summary>
    static void Grow(TribeSpecialGiftData chest, int exp, DateTimeOffset now)
    {
        chest.Exp += exp;
        var sheet = DataRepository.Instance.Tribes;
        while (chest.Level < sheet.LastChestLevel && chest.Exp >= sheet.GetChestThreshold(chest.Level))
        {
            chest.Exp -= sheet.GetChestThreshold(chest.Level++);
            chest.LevelUpDate = now;
        }
    }

    static void ClaimChest(Call call, Tribe tribe, TribeMemberInfo mine)
    {
        if (call.Body.Int("level") > tribe.Data.RewardChest.GetLevel()) throw Refusal.Wrong("the chest has not come so far");
        Mail.Send(call.Document!, TakeChest(tribe, mine), "tribe_gift_box");
        call.Player.ClaimedChest = mine.ClaimedChest;
        call.Include(nameof(User.ClaimedChest), nameof(User.OtherRewardDatas));
    }

    /// <summary>What the chest has brought, and the member has not taken yet.</summary>
    public static List<Item> TakeChest(Tribe tribe, TribeMemberInfo mine)
    {
        var items = new List<Item>();
        for (var reached = tribe.Data.RewardChest.GetLevel(); mine.ClaimedChest < reached;)
            items.AddRange(DataRepository.Instance.Tribes.GetChestReward(++mine.ClaimedChest));
        return items;
    }
}
