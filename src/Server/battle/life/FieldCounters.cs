namespace Server;

/// <summary>What the quests of the tribe map count.</summary>
public static class FieldCounters
{
    public static void Add(Field field, string user, QuestConditionType condition, int amount = 1)
    {
        if (!PlayedLife.IsPlayer(user)) return;
        field.Changes.Record(desk =>
        {
            if (desk.Find(user) is not { } document) return;
            // Somebody who has been away since yesterday begins today at nothing.
            Calendar.BringUpToNow(desk, document, TimeManager.CurrentTime);
            var counter = document.Player.UserFieldQuest.QuestCounter;
            foreach (var period in (QuestProgress[])[counter.DailyQuestProgress, counter.WeeklyQuestProgress, .. counter.EventQuestProgress.Values])
                period.AddProgress(condition, amount);
            counter.UpdateTime = field.Now;
        });
    }
}

/// <summary>While tribes clash, deeds on the map earn points.</summary>
public static class TribalClash
{
    public static void Score(Field field, string user, int points)
    {
        // A field that has stood still catches up on days when there was no clash yet.
        if (points <= 0 || !PlayedLife.IsPlayer(user) || DataRepository.Event.GetEventInOngoing(EventType.TribalClash) is not { } clash
            || field.Now < clash.StartDate) return;
        field.Changes.Record(desk =>
        {
            if (desk.Find(user) is not { } document) return;
            Calendar.BringUpToNow(desk, document, TimeManager.CurrentTime);
            if (document.Notes.Events.TribalClash is not { Ranking: { } ranking } part) return;
            ranking.Score += points;
            field.TellAll(HubMethod.OnEventUserUpdateMessage, new EventUserUpdateMessage
            {
                TargetEntities = [.. field.Things.Where(thing => thing.Owner == user && (thing.IsGroup || thing.Kind is PlayerBaseComponentData))
                    .Select(thing => thing.Id)],
                UserEvent = Show(document.Player.Id, part),
            });
        });
    }

    public static EventUserPoint Show(string user, TribalClashUser part) => new() { UserId = user, EventId = part.EventId, Point = (int)part.Ranking.Score };
}
