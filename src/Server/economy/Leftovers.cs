namespace Server;

/// <summary>What reports, passes, chains of offers and the first days have brought and nobody has collected comes by mail when they are over.</summary>
public static class Leftovers
{
    public static void Send(PlayerDocument document, DateTimeOffset now)
    {
        var player = document.Player;
        ReportShelf.Tidy(document, now);
        foreach (var record in document.Notes.Events.All.Where(MayHold))
            if (DataRepository.EventSchedule.FindRound(record.EventId) is { } over && over.ValidDate <= now)
                Mail.SendLate(document, Take(record, over.MetaData));
        if (document.Notes.LastPass is { } pass && pass.ExpireAt <= now) Mail.SendLate(document, Passes.Take(pass, LevelPasses.DataOf(LevelPassType.QUEST)));
        foreach (var daily in player.PassData.Where(daily => !daily.IsValid())) Mail.SendLate(document, DailyPassOperations.TakeRest(daily));
        if (player.Attendance.NewUser is { } days && !days.IsValid()) Mail.SendLate(document, AttendanceOperations.TakeRest(days));
    }

    /// <summary>Every request asks, and the calendar takes its time to answer.</summary>
    static bool MayHold(BaseUserEvent record) =>
        record is IMilestoneModule { Milestone: { } mine }
            && new[] { mine.LevelPass, mine.DailyStone, mine.PeriodStone }.Any(pass => pass?.IsClaimable() == true)
        || record is IRollingIAPModule && record.IapHistory is { Count: > 0 };

    static List<Item> Take(BaseUserEvent record, EventMetaData data)
    {
        var items = new List<Item>();
        if (record is IMilestoneModule { Milestone: { } mine } && data.MilestoneData is { } rows)
        {
            items.AddRange(Passes.Take(mine.LevelPass, rows.LevelPassData));
            items.AddRange(Passes.Take(mine.DailyStone, rows.DailyStoneData));
            items.AddRange(Passes.Take(mine.PeriodStone, rows.PeriodStoneData));
        }
        if (record is IRollingIAPModule { RollingIAP: { } chain } && data.RollingIAPData is { } offers)
            items.AddRange(Enumerable.Range(0, offers.Products.Count).SelectMany(place => EventPurchases.TakeStep(record, chain, offers.Products, place)));
        return items;
    }
}
