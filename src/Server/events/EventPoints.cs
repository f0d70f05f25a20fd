namespace Server;

/// <summary>Won trips earn points in the events that run meanwhile. Each answers the events that gained.</summary>
public static class EventPoints
{
    static EventData Data => DataRepository.Event;

    public static EventType[] AddHunt(PlayerDocument document, List<Item> catches)
    {
        EventType[] gained = [.. AddTrip(document, Data.BestHunterData.HuntingScore, Data.BestHunterData.HuntingCoins)];
        return AddResources(document, catches) ? [.. gained, EventType.ResourceWeek] : gained;
    }

    public static EventType[] AddLoot(PlayerDocument document) => AddTrip(document, Data.BestHunterData.LootingScore, Data.BestHunterData.LootingCoins);

    static EventType[] AddTrip(PlayerDocument document, int score, int coins)
    {
        if (Data.GetEventInOngoing(EventType.BestHunter) is not { } contest || document.Notes.Events.BestHunter is not { } hunter) return [];
        hunter.Ranking.Score += score;
        hunter.ShopPoint += coins;
        EventMilestones.Walk(hunter.Milestone, contest.MetaData.MilestoneData, score);
        return [EventType.BestHunter];
    }

    static bool AddResources(PlayerDocument document, List<Item> catches)
    {
        if (!Data.IsOngoing(EventType.ResourceWeek) || document.Notes.Events.ResourceWeek is not { } week) return false;
        var values = Data.ResourceWeekData.ResourceWeekItemValues;
        var resources = catches.FindAll(item => values.ContainsKey(item.Type));
        week.Ranking.Score += resources.Sum(item => item.Amount * values[item.Type]);
        foreach (var item in resources)
        {
            var bonus = Hunting.GetBonusOfTheDay(document.Player, item.Type, item.Amount);
            if (bonus > 0) week.BonusItems[item.Type] = week.BonusItems.GetValueOrDefault(item.Type) + bonus;
        }
        return resources.Count > 0;
    }
}
