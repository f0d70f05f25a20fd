using static Game.Define.ItemType;

namespace Game;

/// <summary>All that the shops sell for money, and what a purchase does on screen. Contents and prices stand in the sheets.</summary>
static class Catalogue
{
    /// <summary>Beyond what every purchase does: go on with what the shop had planned.</summary>
    static readonly Grant[] Special =
    [
        new("zorvik_bone_pack_1", Then.Nothing, Bone),
        new("zorvik_bone_pack_2", Then.Nothing, Bone, Bone),
        new("zorvik_bone_pack_3", Then.Nothing, Bone, Bone, Bone),
        new("zorvik_bone_pack_4", Then.Nothing, Bone, Bone, Bone, Bone),
        new("zorvik_bone_pack_5", Then.Nothing, Bone, Bone, Bone, Bone, Bone),
        new("zorvik_1dayfever_cooltime", Then.OfferTheOther, CoolTimeFever),
        new("zorvik_1dayfever_combination_mr_ph25", Then.EndOffer, MutationRateFever, Pheromone),
        new("zorvik_1dayfever_mutationrate", Then.OfferTheOther, MutationRateFever),
        new("zorvik_1dayfever_combination_ct_ph25", Then.EndOffer, CoolTimeFever, Pheromone),
        new("zorvik_7day_fever_cooltime", Then.OfferTheOther, CoolTimeFever),
        new("zorvik_7day_fever_combination_mr_ph75", Then.EndOffer, MutationRateFever, Pheromone),
        new("zorvik_7day_fever_mutationrate", Then.OfferTheOther, MutationRateFever),
        new("zorvik_7day_fever_combination_ct_ph75", Then.EndOffer, CoolTimeFever, Pheromone),
        new("zorvik_everlastfever_cooltime_new", Then.OfferTheOther, CoolTimeFever),
        new("zorvik_everlastfever_combination_mr_ph250", Then.EndOffer, MutationRateFever, Pheromone),
        new("zorvik_everlastfever_mutationrate_new", Then.OfferTheOther, MutationRateFever),
        new("zorvik_everlastfever_combination_ct_ph250", Then.EndOffer, CoolTimeFever, Pheromone),
        new("zorvik_2xmapspeed_new", Then.GoOn, MovingSpeedFever),
        new("zorvik_2xmeatreward_new", Then.GoOn, MeatFever),
        new("zorvik_map_boost_pack", Then.GoOn, MeatFever, MovingSpeedFever),
    ];

    /// <summary>Sold in so many steps, each a product of its own.</summary>
    static readonly (string Family, int Steps)[] Families =
    [
        ("zorvik_quest_pass", 2), ("zorvik_quest_passpack", 1),
        ("zorvik_gold_ticket_seasonal_package", 8), ("zorvik_blue_pheromone_seasonal_package", 8), ("zorvik_icebox_seasonal_package", 8),
        ("zorvik_green_pheromone_seasonal_package", 7), ("zorvik_resource_seasonal_package", 6), ("zorvik_base_bubble_seasonal_package", 8),
        ("zorvik_base_move_ticket_seasonal_package", 8), ("zorvik_war_seasonal_package", 6), ("zorvik_golden_item_seasonal_package", 8),
        ("zorvik_rune_seasonal_package", 8), ("zorvik_soul_seasonal_package", 8), ("zorvik_metal_seasonal_package", 8),
        ("zorvik_beginner_skin_egg_package", 1), ("zorvik_beginner_color_egg_package", 1), ("zorvik_beginner_gold_ticket_package", 1),
        ("zorvik_beginner_golden_meat_package", 1), ("zorvik_fever_package", 1), ("zorvik_map_boost_fever_package", 1),
        ("zorvik_beginner_package", 1), ("zorvik_intermediate_package", 1), ("zorvik_veteran_package", 1),
        ("zorvik_gold_ticket_package", 8), ("zorvik_blue_pheromone_package", 8), ("zorvik_nest_refresh_ticket_package", 8),
        ("zorvik_red_pheromone_package", 8), ("zorvik_green_pheromone_package", 7), ("zorvik_resource_package", 8),
        ("zorvik_base_bubble_package", 8), ("zorvik_base_move_ticket_package", 8), ("zorvik_rune_package", 8), ("zorvik_soul_package", 8),
        ("zorvik_growth_achievement_package", 1), ("zorvik_normal_mbr_pass", 3),
        ("zorvik_coloregg_choice", 3), ("zorvik_skinegg_choice", 3), ("zorvik_patternegg_choice", 3),
    ];

    /// <summary>Everything without a choice.</summary>
    public static IEnumerable<Grant> Plain =>
    [
        .. Special,
        .. DailyPasses.All.Select(pass => new Grant(pass.Product, Then.GoOn)),
        .. Families.SelectMany(family => Steps(family.Family, family.Steps)).Select(product => new Grant(product, Then.GoOn)),
    ];

    public static IEnumerable<string> Vip => Steps("zorvik_vip_package", 5);

    public static IEnumerable<string> Composed => Steps("zorvik_custom_seasonal_package", 5);

    static IEnumerable<string> Steps(string family, int count) => Enumerable.Range(1, count).Select(step => $"{family}_{step}");
}

/// <summary>What follows on screen once the goods are the player's.</summary>
enum Then
{
    Nothing,

    /// <summary>With what the shop had planned.</summary>
    GoOn,

    /// <summary>And whoever has bought one boost is offered the other.</summary>
    OfferTheOther,

    /// <summary>The other boost is bought.</summary>
    EndOffer,
}

/// <summary>A product, and the letters that fly to the mailbox when it was bought.</summary>
sealed record Grant(string Product, Then Then, params Define.ItemType[] Letters);
