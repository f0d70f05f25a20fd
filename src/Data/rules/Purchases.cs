namespace Game;

/// <summary>What a product holds once it is unpacked.</summary>
public static class Purchases
{
    const double HoursOfMonth = 30 * 24;

    /// <summary>The smallest pack of bones never grows.</summary>
    const string PlainPack = "zorvik_bone_pack_1";

    static IAPRepository Sheet => DataRepository.Instance.IAPData;
    static ConstantsData Rules => DataRepository.Instance.ConstantsData;

    /// <summary>The contents of an unopened purchase, by its place in the mailbox. Bones depend on what was bought before.</summary>
    public static List<Item> ContentsOf(User player, string key, int index)
    {
        if (!Sheet.IAP.TryGetValue(key, out var known)) return [new Item(Define.ItemType.Bone, Rules.BonesForExpired)];
        var items = known.ToList();
        if (items is [{ Type: Define.ItemType.Bone }, ..]) items[0] = new Item(Define.ItemType.Bone, BonesOf(player, key, index));
        return [.. items.Select(item => Exchange(player, item))];
    }

    /// <summary>What is sold during an event. The month in which it begins counts to its end: packs bring what they have shown.</summary>
    public static List<Item> ContentsOf(Event? running, string key)
    {
        var goods = Sheet.IAP.GetValueOrDefault(key, []);
        return running is not null && Sheet.MonthLooks.TryGetValue(key, out var looks) ? [.. goods, looks[(running.StartDate.Month - 1) % looks.Count]] : goods;
    }

    /// <summary>
    /// What the player has for good already is paid out: looks and emoji in emeralds, boosts in bones. A boost without an end
    /// counts as a month.
    /// </summary>
    public static Item Exchange(User player, Item item)
    {
        if (HasForGood(player, item)) return new Item(Define.ItemType.Emerald, Rules.EmeraldsForLook);
        if (item is not FeverItem boost || !player.Fever.IsEndless(boost.FeverType)) return item;
        var hours = new TimeSpan(boost.Day, boost.Hour, boost.Minute, 0).TotalHours;
        return new Item(Define.ItemType.Bone, (int)((hours > 0 ? hours : HoursOfMonth) * 60 / FeverTime.BoostMinutes * Rules.BonesForBoost));
    }

    static bool HasForGood(User player, Item item) => item switch
    {
        EmojiItem emoji => player.Emojis.Contains(emoji.EmojiId),
        HomeSkinItem look => player.HomeSkin.GetHomeSkinInfo(look.homeSkinId) is { ExpiresAt: null },
        ProfileSkinItem look => player.ProfileSkin.GetProfileSkinInfo(look.ProfileSkinId, look.ProfileSkinType) is { ExpiresAt: null },
        _ => false,
    };

    /// <summary>The first pack of each kind counts twice, and later ones bring a little more than they say.</summary>
    public static int BonesOf(User player, string key, int index)
    {
        if (!player.IapHistory.ContainsKey(key)) return 0;
        return player.IapRewardDatas.ElementAtOrDefault(index)?.IsFirst ?? IsFirst(player, key, index) ? FirstBones(key) : LaterBones(key);
    }

    static bool IsFirst(User player, string key, int index) => player.IapHistory.GetValueOrDefault(key) is var bought && bought == 1
        || index == player.IapRewardDatas.FindIndex(mail => mail.Key == key) && player.IapRewardDatas.Count(mail => mail.Key == key) == bought;

    /// <summary>Old purchases don't say whether they were the first of their kind, and once another one is opened nobody can tell.</summary>
    public static void NoteFirst(User player)
    {
        foreach (var (i, mail) in player.IapRewardDatas.Index()) mail.IsFirst ??= IsFirst(player, mail.Key, i);
    }

    public static int FirstBones(string key) => Sheet.IAPFirstBonus.GetValueOrDefault(key) * 2;

    public static int LaterBones(string key) => Sheet.IAPFirstBonus.GetValueOrDefault(key) + (key == PlainPack ? 0 : Sheet.IAPBonus.GetValueOrDefault(key));

    // --- Packages for VIPs: one for all up to a level, and then each level has its own

    const string VipPackage = "zorvik_vip_package_";
    const int LastShared = 8;

    public static bool IsVipPackage(string product) => product.StartsWith(VipPackage, StringComparison.Ordinal);

    public static string VipPackageOf(int level) => $"{VipPackage}{Math.Max(1, level - LastShared + 1)}";

    /// <summary>The level itself if the package is sold at it, or else the first at which it is.</summary>
    public static int FitVipLevel(string product, int level) => VipPackageOf(level) == product
        ? level
        : Enumerable.Range(0, VipData.LastLevel).FirstOrDefault(other => VipPackageOf(other) == product, VipData.LastLevel);
}
