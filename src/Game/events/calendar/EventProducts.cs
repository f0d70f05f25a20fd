namespace Game;

/// <summary>What the events sell for money.</summary>
static class EventProducts
{
    public static readonly Dictionary<EventType, string[]> All = new()
    {
        [EventType.Adventure] =
        [
            "zorvik_event_mini_coin_10", "zorvik_event_mini_coin_30", "zorvik_event_mini_coin_50", "zorvik_event_mini_coin_100",
            "zorvik_event_mini_triple_reroll_10", "zorvik_event_mini_triple_auto_10", "zorvik_event_mini_triple_undo_10",
            "zorvik_event_mini_triple_itempack", "zorvik_event_mini_triple_itempack_2", "zorvik_event_mini_coin_100_itempack",
            "zorvik_event_mini_coin_50_gold_50", "zorvik_event_mini_coin_100_gold_100",
            "zorvik_event_mini_pass_level", "zorvik_event_mini_pass_silver_1", "zorvik_event_mini_pass_gold_2", "zorvik_event_mini_passpack_1",
            "zorvik_event_mini_triple_promo_1", "zorvik_event_mini_triple_promo_2", "zorvik_event_mini_triple_promo_3", LastAdventureOffer,
            "zorvik_event_mini_triple_timepack_1", "zorvik_event_mini_triple_timepack_2", "zorvik_event_mini_triple_timepack_3",
        ],
        [EventType.MBR] =
        [
            "zorvik_event_mbr_bubble_1", "zorvik_event_mbr_bubble_2", "zorvik_event_mbr_bubble_3",
            "zorvik_event_mbr_goldbone_1", "zorvik_event_mbr_goldbone_2", "zorvik_event_mbr_goldbone_3",
            "zorvik_event_mbr_goldbone_4", "zorvik_event_mbr_goldbone_5", "zorvik_event_mbr_goldbone_6",
            "zorvik_event_mbr_pass_1", "zorvik_event_mbr_pass_2", "zorvik_event_mbr_passpack_1",
        ],
        [EventType.BoardReward] =
        [
            "zorvik_event_board_rolling1", "zorvik_event_board_rolling2", "zorvik_event_board_rolling3", "zorvik_event_board_rolling4",
            "zorvik_event_board_dice1", "zorvik_event_board_dice2", "zorvik_event_board_dice3", "zorvik_event_board_dice4", "zorvik_event_board_dicepack",
            "zorvik_event_board_pass1",
            "zorvik_event_board_promo_1", "zorvik_event_board_promo_2", "zorvik_event_board_promo_3", "zorvik_event_board_promo_4",
        ],
        [EventType.BestHunter] =
        [
            "zorvik_event_besthunter_pass_1", "zorvik_event_besthunter_pass_2", "zorvik_event_besthunter_passpack_1", "zorvik_event_besthunter_food_fever",
        ],
        [EventType.PostApocalypse] =
        [
            "zorvik_event_postapocalypse_goldclaw_1", "zorvik_event_postapocalypse_goldclaw_2", "zorvik_event_postapocalypse_goldclaw_3",
            "zorvik_event_postapocalypse_goldclaw_4", "zorvik_event_postapocalypse_goldclaw_5", "zorvik_event_postapocalypse_goldclaw_6",
            "zorvik_event_postapocalypse_promo_1", "zorvik_event_postapocalypse_promo_2",
            "zorvik_event_postapocalypse_promo_3", "zorvik_event_postapocalypse_promo_4",
            "zorvik_event_postapocalypse_bubble_ticket_4", "zorvik_event_postapocalypse_bubble_ticket_12", "zorvik_event_postapocalypse_bubble_ticket_24",
            "zorvik_event_postapocalypse_pass_1", "zorvik_event_postapocalypse_pass_2", "zorvik_event_postapocalypse_passpack",
            "zorvik_event_postapocalypse_rolling1", "zorvik_event_postapocalypse_rolling2", "zorvik_event_postapocalypse_rolling3",
            "zorvik_event_postapocalypse_rolling4", "zorvik_event_postapocalypse_rolling5",
        ],
        [EventType.ResourceWeek] = ["zorvik_event_resourceboost_fever"],
    };

    /// <summary>The last of a chain of offers.</summary>
    public const string LastAdventureOffer = "zorvik_event_mini_triple_promo_4";

    /// <summary>Larger packs rain more of the same.</summary>
    static readonly Dictionary<string, int> _effectCounts = new()
    {
        ["zorvik_event_mini_coin_30"] = 2, ["zorvik_event_mini_coin_50"] = 3, ["zorvik_event_mini_coin_100"] = 4,
        ["zorvik_event_mbr_bubble_1"] = 5, ["zorvik_event_mbr_bubble_2"] = 10, ["zorvik_event_mbr_bubble_3"] = 15,
        ["zorvik_event_mbr_goldbone_2"] = 3, ["zorvik_event_mbr_goldbone_3"] = 5, ["zorvik_event_mbr_goldbone_4"] = 7,
        ["zorvik_event_mbr_goldbone_5"] = 9, ["zorvik_event_mbr_goldbone_6"] = 10,
        ["zorvik_event_board_dice2"] = 2, ["zorvik_event_board_dice3"] = 3, ["zorvik_event_board_dice4"] = 4, ["zorvik_event_board_dicepack"] = 4,
    };

    /// <summary>Sold too late: nobody could have it any more.</summary>
    public static bool IsOver(string product) => All.Any(sold => sold.Value.Contains(product) && !DataRepository.Event.IsValid(sold.Key));

    public static int EffectsOf(string product) => _effectCounts.GetValueOrDefault(product, 1);
}
