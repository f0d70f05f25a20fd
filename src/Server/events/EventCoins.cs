namespace Server;

/// <summary>Coins, dice and points that count in the record of an event. Those of an event that is over are lost.</summary>
public static class EventCoins
{
    static readonly Dictionary<Define.ItemType, Action<UserEvent, EventType?, int>> _places = new()
    {
        [Define.ItemType.GoldBone] = (events, _, amount) => events.MbrEvent?.ShopPoint += amount,
        [Define.ItemType.GoldClaw] = (events, _, amount) => events.PostApocalypse?.ShopPoint += amount,
        [Define.ItemType.BoardCoin] = (events, _, amount) => events.BoardReward?.ShopPoint += amount,
        [Define.ItemType.BestHunterCoin] = (events, _, amount) => events.BestHunter?.ShopPoint += amount,
        [Define.ItemType.Bubble] = GiveBubbles,
        [Define.ItemType.FlowerAmber] = (events, _, amount) => events.PostApocalypse?.FlowerAmber += amount,
        [Define.ItemType.BoardDice] = (events, _, amount) => events.BoardReward?.Dice += amount,
        [Define.ItemType.BoardGoldDice] = (events, _, amount) => events.BoardReward?.GoldDice += amount,
        [Define.ItemType.BestHunterPoint] = (events, _, amount) => events.BestHunter?.Ranking.Score += amount,
        [Define.ItemType.ResourceWeekPoint] = (events, _, amount) => events.ResourceWeek?.Ranking.Score += amount,
    };

    public static bool Are(Define.ItemType type) => _places.ContainsKey(type);

    public static void Give(UserEvent events, Item coins) => _places[coins.Type](events, (coins as EventItem)?.EventType, coins.Amount);

    /// <summary>Two events ask for tickets; whoever gives one may say for which.</summary>
    static void GiveBubbles(UserEvent events, EventType? type, int amount)
    {
        var isRaid = type is null ? DataRepository.Event.GetEventInValid(EventType.MBR) is not null : type == EventType.MBR;
        if (isRaid) events.MbrEvent?.BubbleTicket += amount;
        else events.PostApocalypse?.BubbleTicket += amount;
    }
}
