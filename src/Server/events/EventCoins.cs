namespace Server;

/// <summary>Coins, dice and points that count in the record of an event. Those that come when it is over wait for its next round.</summary>
public static class EventCoins
{
    /// <summary>Two events ask for tickets; whoever gives one may say for which. Add tells how many there are then.</summary>
    static readonly (Define.ItemType Coin, EventType Event, Func<UserEvent, int, double> Add)[] _places =
    [
        (Define.ItemType.GoldBone, EventType.MBR, (events, amount) => events.MbrEvent!.ShopPoint += amount),
        (Define.ItemType.GoldClaw, EventType.PostApocalypse, (events, amount) => events.PostApocalypse!.ShopPoint += amount),
        (Define.ItemType.BoardCoin, EventType.BoardReward, (events, amount) => events.BoardReward!.ShopPoint += amount),
        (Define.ItemType.BestHunterCoin, EventType.BestHunter, (events, amount) => events.BestHunter!.ShopPoint += amount),
        (Define.ItemType.Bubble, EventType.MBR, (events, amount) => events.MbrEvent!.BubbleTicket += amount),
        (Define.ItemType.Bubble, EventType.PostApocalypse, (events, amount) => events.PostApocalypse!.BubbleTicket += amount),
        (Define.ItemType.FlowerAmber, EventType.PostApocalypse, (events, amount) => events.PostApocalypse!.FlowerAmber += amount),
        (Define.ItemType.BoardDice, EventType.BoardReward, (events, amount) => events.BoardReward!.Dice += amount),
        (Define.ItemType.BoardGoldDice, EventType.BoardReward, (events, amount) => events.BoardReward!.GoldDice += amount),
        (Define.ItemType.BestHunterPoint, EventType.BestHunter, (events, amount) => events.BestHunter!.Ranking.Score += amount),
        (Define.ItemType.ResourceWeekPoint, EventType.ResourceWeek, (events, amount) => events.ResourceWeek!.Ranking.Score += amount),
    ];

    /// <summary>The game says until when these can be spent, and points count in one ranking. All else is good for the next round too.</summary>
    static readonly Define.ItemType[] _ending =
        [Define.ItemType.GoldBone, Define.ItemType.BestHunterCoin, Define.ItemType.BestHunterPoint, Define.ItemType.ResourceWeekPoint];

    public static bool Are(Define.ItemType type) => _places.Any(place => place.Coin == type);

    public static void Give(PlayerNotes notes, Item coins)
    {
        if (!TryGive(notes.Events, coins)) notes.Coins.Add(coins);
    }

    /// <summary>An event has begun.</summary>
    public static void GiveWaiting(PlayerNotes notes) => notes.Coins.RemoveAll(coins => TryGive(notes.Events, coins));

    /// <summary>What the last round of an event has left over goes on to the next one.</summary>
    public static void TakeAlong(EventType type, UserEvent last, UserEvent next)
    {
        if (last.GetUserEvent(type) is null) return;
        foreach (var place in _places.Where(place => place.Event == type && !_ending.Contains(place.Coin)))
        {
            var left = (int)place.Add(last, 0);
            place.Add(last, -left);
            place.Add(next, left);
        }
    }

    static bool TryGive(UserEvent events, Item coins)
    {
        var place = Array.Find(_places, place => place.Coin == coins.Type && (coins is not EventItem named || named.EventType == place.Event)
            && IsOn(events, place.Event));
        place.Add?.Invoke(events, coins.Amount);
        return place.Add is not null;
    }

    static bool IsOn(UserEvent events, EventType type) =>
        DataRepository.Event.GetEventInValid(type) is { } running && events.GetUserEvent(type)?.EventId == running.Id;
}
