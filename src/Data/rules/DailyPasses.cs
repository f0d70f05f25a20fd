using static Game.Define;

namespace Game;

/// <summary>The passes that bring something every day: which product sells which one, and for how long.</summary>
public static class DailyPasses
{
    public sealed record Offer(PassType Type, string Product, int Days);

    /// <summary>In the order of the shop.</summary>
    public static IReadOnlyList<Offer> All { get; } =
    [
        new(PassType.GoldTicketPass, "zorvik_7day_goldticket_pass", 7), new(PassType.GoldTicketPass_30, "zorvik_30day_goldticket_pass", 30),
        new(PassType.PheromonePass, "zorvik_7day_pheromone_pass", 7), new(PassType.PheromonePass_30, "zorvik_30day_pheromone_pass", 30),
        new(PassType.RedPheromone, "zorvik_7day_redpheromone_pass", 7), new(PassType.RedPheromone_30, "zorvik_30day_redpheromone_pass", 30),
        new(PassType.LootRefreshTicket, "zorvik_7day_nest_refresh_ticket_pass", 7),
        new(PassType.LootRefreshTicket_30, "zorvik_30day_nest_refresh_ticket_pass", 30),
        new(PassType.ColorEggPass, "zorvik_7day_coloregg_pass", 7),
        new(PassType.ColorEggPass_14, "zorvik_14day_coloregg_pass", 14),
        new(PassType.ColorEggPass_28, "zorvik_28day_coloregg_pass", 28),
        new(PassType.PatternEggPass, "zorvik_7day_patternegg_pass", 7),
        new(PassType.PatternEggPass_14, "zorvik_14day_patternegg_pass", 14),
        new(PassType.PatternEggPass_28, "zorvik_28day_patternegg_pass", 28),
        new(PassType.SkinEggPass, "zorvik_7day_skinegg_pass", 7),
        new(PassType.SkinEggPass_14, "zorvik_14day_skinegg_pass", 14),
        new(PassType.SkinEggPass_28, "zorvik_28day_skinegg_pass", 28),
        new(PassType.RandomEggPass, "zorvik_7day_randomegg_pass", 7),
        new(PassType.RandomEggPass_14, "zorvik_14day_randomegg_pass", 14),
        new(PassType.RandomEggPass_28, "zorvik_28day_randomegg_pass", 28),
    ];

    /// <summary>None for the pass that nobody sells any more.</summary>
    public static Offer? Of(PassType type) => All.FirstOrDefault(offer => offer.Type == type);

    /// <summary>A pass that runs lasts longer; one that is over begins anew. False when the product is no such pass.</summary>
    public static bool Start(User player, string product)
    {
        if (All.FirstOrDefault(offer => offer.Product == product) is not { } offer) return false;
        if (player.PassData.Find(pass => pass.PassType == offer.Type) is { } owned && owned.IsValid()) owned.PeriodValue += offer.Days;
        else
        {
            player.PassData.RemoveAll(pass => pass.PassType == offer.Type);
            player.PassData.Add(new() { PassType = offer.Type, PeriodValue = offer.Days, StartTime = TimeManager.Instance.GetToday() });
        }
        return true;
    }
}
