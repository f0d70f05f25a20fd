using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>Items, draw lists and passes look the same in every sheet, so they are found by their members.</summary>
static class ItemCheck
{
    public static void Run(JObject sheet, Dictionary<int, HomeSkinType> skins, Faults faults)
    {
        foreach (var entry in sheet.DescendantsAndSelf())
        {
            if (entry is JObject item && IsItem(item)) CheckItem(item, skins, faults);
            if (entry is JArray list && list.OfType<JObject>().Any(x => x.ContainsKey("Prop"))) CheckDraw(list, faults);
            if (entry is JArray pass && pass.OfType<JObject>().Any(x => x.ContainsKey("RewardTable"))) CheckPass(pass, faults);
        }
    }

    /// <summary>By either of the members that every item has. Recipes have an Amount too, but name their kind otherwise.</summary>
    static bool IsItem(JObject json) =>
        json["Type"] is JValue { Value: string type } && Enum.GetNames<Define.ItemType>().Contains(type)
        || json.ContainsKey("Amount") && !json.ContainsKey("ItemType");

    static void CheckItem(JObject json, Dictionary<int, HomeSkinType> skins, Faults faults)
    {
        var item = Json.Read<Item>(json.ToString())!;
        var key = json.Path;
        faults.Require(json.ContainsKey("Type"), key, "an item needs a Type");
        faults.Require(item.Amount >= 1, key, "an item needs an Amount of at least 1");

        var (kind, members) = item.Type switch
        {
            Define.ItemType.Egg => (typeof(EggItem), "EggType"),
            Define.ItemType.Fever => (typeof(FeverItem), "FeverType"),
            Define.ItemType.Medal => (typeof(MedalItem), "MedalType"),
            Define.ItemType.Emoji => (typeof(EmojiItem), "EmojiId"),
            Define.ItemType.ProfileSkin => (typeof(ProfileSkinItem), "ProfileSkinId"),
            Define.ItemType.HomeSkin => (typeof(HomeSkinItem), "homeSkinId"),
            Define.ItemType.LevelPass => (typeof(LevelPassItem), "LevelPassType"),
            Define.ItemType.CustomItem => (typeof(CustomItem), "SelectCount"),
            >= Define.ItemType.MiniGameCoin and < Define.ItemType.Emoji and not Define.ItemType.Emerald => (typeof(EventItem), "EventType"),
            _ => (typeof(Item), ""),
        };
        faults.Require(kind.IsInstanceOfType(item), key, $"{item.Type} is told from the member {members}");

        switch (item)
        {
            case EggItem { EggType: Define.EggType.STAT } egg:
                faults.Require(egg.GlowLevel is >= 0 and <= 5, key, "GlowLevel goes from 0 to 5");
                break;
            case FeverItem fever:
                faults.Require(fever.Day is 0 or 1 or 3 or 7, key, "a boost lasts 1, 3 or 7 days, or 0 for ever");
                break;
            case HomeSkinItem skin:
                faults.Require(skins.TryGetValue(skin.homeSkinId, out var type) && type == skin.homeSkinType, key, "the constants know no such skin");
                break;
            case CustomItem box:
                faults.Require(box.SelectCount >= 1 && box.SelectCount <= box.Items.Count, key, "cannot choose more than there is");
                break;
        }
    }

    static void CheckDraw(JArray list, Faults faults)
    {
        var sum = list.Sum(entry => (double?)entry["Prop"] ?? 0);
        faults.Require(Math.Abs(sum - 100) < 0.001, list.Path, $"the chances add up to {sum} instead of 100");
    }

    static void CheckPass(JArray rows, Faults faults)
    {
        faults.Require((string?)rows[0]["Tier"] == nameof(LevelPassTierType.Tier1), rows.Path, "the free row must come first");
        faults.Require(rows.Select(row => row["RewardTable"]?.Count() ?? 0).Distinct().Count() == 1, rows.Path, "all rows must be equally long");
    }
}
