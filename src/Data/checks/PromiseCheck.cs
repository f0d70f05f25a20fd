using Newtonsoft.Json.Linq;
using static Game.Define.ItemType;

namespace Game;

/// <summary>Whether things come from where the bag and the book of looks say, and whether all that can be had is good for something.</summary>
static class PromiseCheck
{
    /// <summary>Spent or worn by a rule of the game, whatever the sheets hold.</summary>
    static readonly HashSet<Define.ItemType> _alwaysOfUse =
    [
        Food, Egg, Pheromone, RedPheromone, GreenPheromone, GoldTicket, LootRefreshTicket, LootFastMoveTicket, IceBox, RuneSummonTicket, HeartShard, VIP,
        MiniGameCoin, MiniGameTripleTileShuffle, MiniGameTripleTileAuto, MiniGameTripleTileUndo, Bubble, BoardDice, BoardGoldDice,
        Fever, CoolTimeFever, MutationRateFever, Define.ItemType.LevelPass, RollingProduct, Define.ItemType.CustomItem,
        Define.ItemType.Medal, Emoji, Define.ItemType.ProfileSkin, Define.ItemType.HomeSkin,
        BaseMoveTicket, BaseBubble8, BaseBubble24, BaseRepairKit, RenameTicket, GoldenHammer, GoldenMeat, GoldenPheromone,
    ];

    /// <summary>The workshop does not make them yet.</summary>
    static readonly HashSet<TribeItemType> _closed =
    [
        TribeItemType.StructureAlarmTower, TribeItemType.StructureResearch, TribeItemType.AmmoStone, TribeItemType.AmmoMetal, TribeItemType.AmmoRealMetal,
    ];

    static readonly Dictionary<Define.ItemType, EventType> _coins = new()
    {
        [GoldBone] = EventType.MBR, [GoldClaw] = EventType.PostApocalypse, [BoardCoin] = EventType.BoardReward, [BestHunterCoin] = EventType.BestHunter,
    };

    /// <param name="sheets">As they are written, by name.</param>
    /// <param name="faults">The list for a sheet.</param>
    public static void Run(DataRepository data, Dictionary<string, JObject> sheets, Func<string, Faults> faults)
    {
        var products = sheets["iap"][nameof(IAPRepository.IAP)]!.Children<JProperty>()
            .ToLookup(product => product.Name.Contains("_event_", StringComparison.Ordinal));
        var shop = sheets["shop"];
        (GetInfo From, string Sheet, HashSet<Define.ItemType> Things)[] sources =
        [
            (GetInfo.Hunt, "field", [.. Hunting.Resources]),
            (GetInfo.Quest, "quest", ThingsIn(sheets["quest"])),
            (GetInfo.Shop, "shop", ThingsIn([shop[nameof(ShopRepository.AmmoniteItemData)]!, .. products[false]])),
            (GetInfo.BoneShop, "gacha", ThingsIn(sheets["gacha"])),
            (GetInfo.Event, "event_data", ThingsIn([sheets["event_data"], .. products[true]])),
            (GetInfo.Tribe, "tribe_properties", [.. ThingsIn(sheets["tribe"], sheets["tribe_properties"]), .. Found(data.TribeData)]),
            (GetInfo.TribeShop, "shop", ThingsIn(shop[nameof(ShopRepository.TribeDonationShopItems)]!)),
        ];
        foreach (var (thing, promised) in ItemOrigins.Of)
            foreach (var (from, sheet, things) in sources)
                faults(sheet).Require(!promised.HasFlag(from) || things.Contains(thing), $"{thing}", $"the bag says that it comes from here ({from})");

        foreach (var (sheet, egg) in new[] { ("supply", Define.EggType.DAILY_SUPPLY), ("constants", Define.EggType.INVITE_FRIEND) })
        {
            var eggs = sheets[sheet].Descendants().OfType<JProperty>().Where(member => member.Name == nameof(EggItem.EggType));
            faults(sheet).Require(eggs.Any(member => (string?)member.Value == $"{egg}"), $"{egg}", "the book of looks says that this egg comes from here");
        }

        var needed = Needed(data.TribeData).ToHashSet();
        foreach (var given in Define.DonationValue.Keys.Where(given => !needed.Contains(given)))
            faults("tribe_properties").Add($"{given}", "the tribe takes it, but no recipe needs it");

        HashSet<Define.ItemType> ofUse = [.. _alwaysOfUse, .. Spent(data)];
        foreach (var (_, sheet, things) in sources)
            foreach (var thing in things.Except(ofUse)) faults(sheet).Add($"{thing}", "can be had, but nothing takes it");
    }

    /// <summary>By the form that all items share.</summary>
    static HashSet<Define.ItemType> ThingsIn(params IEnumerable<JToken> parts) =>
    [
        .. parts.OfType<JContainer>().SelectMany(part => part.DescendantsAndSelf()).OfType<JObject>()
            .Where(item => item.ContainsKey("Amount") && item.ContainsKey("Type"))
            .Select(item => Enum.Parse<Define.ItemType>((string)item["Type"]!)),
    ];

    /// <summary>On the tribe map, by those who gather, fight bosses and practise.</summary>
    static IEnumerable<Define.ItemType> Found(TribeProperty map) =>
        map.GatheringNodeProperties.Values.SelectMany(node => node.GatherableItemsCountAndProbabilities.Keys)
            .Concat(map.FieldBossDropTable.Select(drop => drop.Item1)).Concat(map.ScarecrowUserRewardTable.SelectMany(row => row.Keys))
            .Select(item => (Define.ItemType)(int)item);

    static IEnumerable<Define.ItemType> Needed(TribeProperty map) =>
        map.CraftTable.Values.Where(recipe => !_closed.Contains(recipe.ItemType)).SelectMany(recipe => recipe.Materials.Keys)
            .Select(item => (Define.ItemType)(int)item);

    static IEnumerable<Define.ItemType> Spent(DataRepository data)
    {
        var (home, events) = (data.ConstantsData, data.EventData);
        foreach (var thing in home.NestUpgradeItemValue.Values.Concat(home.IncubatorUpgradeItemValue.Values).SelectMany(price => price.Keys))
            yield return thing;
        foreach (var thing in Needed(data.TribeData)) yield return thing;
        foreach (var thing in events.ResourceWeekData.ResourceWeekItemValues.Keys) yield return thing;
        foreach (var voucher in data.SelectionItemData.SelectionRewardList.Keys) yield return (Define.ItemType)voucher;
        foreach (var (coin, type) in _coins)
            if (events.EventMetaData.GetValueOrDefault(type)?.Values.All(theme => theme.ShopData?.ShopItems.Count > 0) == true) yield return coin;
        if (home.RuneUpgradeCosts.Values.SelectMany(costs => costs).Any(cost => cost.Powder > 0)) yield return RunePowder;
        if (home.RuneUpgradeCosts.Values.SelectMany(costs => costs).Any(cost => cost.Heart > 0)) yield return Heart;
        if (data.ShopData.AmmoniteItemData.Count > 0) yield return Ammonite;
        if (data.ShopData.ProfileSkinCost.Values.Any(price => price > 0)) yield return Emerald;
        if (data.GachaData.BoneGachaItems.Count > 0) yield return Bone;
        if (events.PostApocalypseData.AmberShopItems.Values.All(goods => goods.Count > 0)) yield return FlowerAmber;
    }
}
