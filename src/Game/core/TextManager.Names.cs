namespace Game;

/// <summary>What things are called.</summary>
public partial class TextManager
{
    static readonly string[] Grades = ["normal", "rare", "epic", "unique", "legendary"];

    public string GetItemName(Item item) => item switch
    {
        EggItem egg => GetItemName(egg.EggType),
        FeverItem fever => GetItemName(fever.FeverType),
        HomeSkinItem skin => GetItemName(skin.homeSkinType, skin.homeSkinId),
        _ => GetItemName(item.Type),
    };

    public string GetItemName(Define.ItemType itemType) =>
        GetText(itemType == Define.ItemType.VIP ? "vip_exp" : itemType.ToString().ToLowerInvariant());

    public string GetItemName(Define.EggType eggType) => eggType switch
    {
        Define.EggType.COLOR => GetText("color_egg"),
        Define.EggType.PATTERN => GetText("pattern_egg"),
        Define.EggType.SKIN => GetText("skin_egg"),
        Define.EggType.CHRISTMAS => GetText("christmas_egg"),
        Define.EggType.ADVENTURE => GetText("adventure_egg"),
        Define.EggType.OLYMPIC => GetText("olympic_egg"),
        Define.EggType.METAL => GetText("metal_egg"),
        Define.EggType.SUMMER => GetText("summer_egg"),
        Define.EggType.AMMONITE => GetText("ammonite_egg"),
        >= Define.EggType.RANDOM_NORMAL_COLOR and <= Define.EggType.RANDOM_LEGENDARY_COLOR => Graded(eggType, "color_egg"),
        >= Define.EggType.RANDOM_NORMAL_PATTERN and <= Define.EggType.RANDOM_LEGENDARY_PATTERN => Graded(eggType, "pattern_egg"),
        >= Define.EggType.RANDOM_NORMAL_SKIN and <= Define.EggType.RANDOM_LEGENDARY_SKIN => Graded(eggType, "skin_egg"),
        Define.EggType.LOST_MUTATION => GetText("lost_mutation_egg"),
        Define.EggType.GREEN_PHEROMONE => GetText("green_pheromone_egg"),
        Define.EggType.DAILY_SUPPLY => GetText("pteranodon_egg"),
        Define.EggType.INVITE_FRIEND => GetText("invite_friends_egg"),
        Define.EggType.ANIMATION_10000 or Define.EggType.ANIMATION_10001 => Graded("animated_skin", "egg"),
        _ => GetText("egg"),
    };

    string Graded(Define.EggType eggType, string key) => Graded(Grades[(int)eggType % 10], key);

    /// <summary>Each language has its own order.</summary>
    string Graded(string grade, string key) => GetDynamicText("egg_with_grade", GetText(grade), GetText(key));

    public string GetItemName(Define.FeverType feverType) => feverType switch
    {
        Define.FeverType.Mutation => GetText("mr_shop_title"),
        Define.FeverType.CoolTime => GetText("ct_shop_title"),
        Define.FeverType.Food => GetText("meatfever"),
        Define.FeverType.MovingSpeed => GetText("movingspeedfever"),
        _ => "NULL",
    };

    public string GetItemName(HomeSkinType type, int id) => GetText($"{type}_skin_name_{id}_prop");

    /// <summary>Heads the score column of an event's ranking.</summary>
    public string GetEventScoreTitle(EventType type) => type switch
    {
        EventType.MBR => GetText("event_rank_score_damage"),
        EventType.BoardReward => GetText("event_rank_score_amount"),
        EventType.Adventure or EventType.BestHunter or EventType.PostApocalypse or EventType.ResourceWeek or EventType.TribalClash =>
            GetText("event_rank_score_match"),
        _ => "",
    };
}
