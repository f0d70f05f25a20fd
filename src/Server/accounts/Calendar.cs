namespace Server;

/// <summary>
/// What begins anew with a day, a week or a month. The first request after midnight makes the change, whichever it is;
/// weeks begin on Monday, all in UTC.
/// </summary>
public static class Calendar
{
    const int DaysOfPass = 28;

    static readonly TimeSpan _hour = TimeSpan.FromHours(1), _tolerance = TimeSpan.FromMinutes(1);

    public static DateTimeOffset DayOf(DateTimeOffset time) => new(time.UtcDateTime.Date, TimeSpan.Zero);

    static DateTimeOffset WeekOf(DateTimeOffset time) => DayOf(time).AddDays(-(((int)time.UtcDateTime.DayOfWeek + 6) % 7));

    static DateTimeOffset MonthOf(DateTimeOffset time) => DayOf(time).AddDays(1 - time.UtcDateTime.Day);

    /// <summary>It ends with a day, when the game asks for the next one anyway.</summary>
    public static LevelPass NewQuestPass(DateTimeOffset now) => new(DayOf(now).AddDays(DaysOfPass));

    /// <summary>What an event has brought is paid before its record gives way to the next one.</summary>
    public static void BringUpToNow(Desk desk, PlayerDocument document, DateTimeOffset now)
    {
        var player = document.Player;
        KeepClock(document, now);
        EventResult.PayOut(desk, document, now);
        if (DayOf(now) > DayOf(player.Quests.DailyLastUpdateTime)) EventResult.PayForMissedClashes(desk, document, now);
        ContestOperations.PayOut(desk, document, now);
        SeasonResult.PayOut(desk, document, now);
        KeepPass(document.Notes, player.Quests, now);
        Leftovers.Send(document, now);
        EventRecords.BringUpToNow(player, document.Notes);
        var last = player.Quests.DailyLastUpdateTime;
        if (DayOf(now) <= DayOf(last)) return;
        BeginDay(player, now);
        EventRecords.BeginDay(player, document.Notes.Events);
        if (WeekOf(now) > WeekOf(last)) BeginWeek(player, now);
        if (MonthOf(now) > MonthOf(last)) AmmoniteShop.Fill(player.UserShop.AmmoniteMonthlyShop, ShopContainerType.AmmoniteMonthly);
    }

    /// <summary>When the machine's clock was ahead and has been put right, nothing waits for the day that it was.</summary>
    static void KeepClock(PlayerDocument document, DateTimeOffset now)
    {
        var (notes, quests) = (document.Notes, document.Player.Quests);
        var before = notes.Clock > quests.DailyLastUpdateTime ? notes.Clock : quests.DailyLastUpdateTime;
        if (before - now > _tolerance)
        {
            Times.BringBack(document.Player, before, now);
            Times.BringBack(notes, before, now);
        }
        if ((now - notes.Clock).Duration() > _hour) notes.Clock = now;
    }

    /// <summary>
    /// The next pass begins when one is over. When the date has jumped, nobody knows yet which of the two was wrong: another pass
    /// or another end counts for now, and what counted before comes back with its time.
    /// </summary>
    static void KeepPass(PlayerNotes notes, QuestContainer quests, DateTimeOffset now)
    {
        var longest = NewQuestPass(now).ExpireAt;
        bool Fits(DateTimeOffset? end) => end > now && end <= longest;

        if (Fits(notes.PassEnd)) (quests.LevelPass.ExpireAt, notes.PassEnd) = (notes.PassEnd, null);
        var pass = quests.LevelPass;
        if (Fits(pass.ExpireAt)) return;
        if (notes.LastPass is { } last && Fits(last.ExpireAt))
        {
            last.Tier |= pass.Tier;
            (quests.LevelPass, notes.LastPass) = (last, pass);
        }
        else if (pass.ExpireAt > now) (pass.ExpireAt, notes.PassEnd) = (longest, pass.ExpireAt);
        else (quests.LevelPass, notes.LastPass, notes.PassEnd) = (NewQuestPass(now), pass, null);
    }

    static void BeginDay(User player, DateTimeOffset now)
    {
        var day = player.DailyCount;
        (day.Pheromone, day.Meat, day.GoldTicket, day.LootRefreshExchange, day.FreeBaseMoveCount) = (0, 0, 0, 0, 0);
        day.DailyQuestProgress = new QuestProgress();
        day.FreeRewardClaim = [];
        day.SupplyProgress = 0;
        day.SupplyClaimedTime = DayOf(now);

        // Sheets grow with updates.
        var quests = player.Quests;
        quests.FollowSheet();
        Goods.OpenLands(player);
        Reset(quests.Daily);
        quests.IsDailyClearClaim = false;
        quests.DailyLastUpdateTime = now;

        player.NestRVCount = 0;
        (player.Map.DailyCoin, player.Map.DailyCoinRefresh) = (0, 0);
        player.TribeDonation.TodayPoint = 0;
        AmmoniteShop.Fill(player.UserShop.AmmoniteDailyShop, ShopContainerType.AmmoniteDaily);
    }

    static void BeginWeek(User player, DateTimeOffset now)
    {
        player.DailyCount.WeeklyQuestProgress = new QuestProgress();
        player.DailyCount.WeeklyIapPurchase = [];
        Reset(player.Quests.Weekly);
        player.Quests.IsWeeklyClearClaim = false;
        player.Quests.WeeklyLastUpdateTime = now;
        player.TribeDonation.TradeList.Clear();
        AmmoniteShop.Fill(player.UserShop.AmmoniteWeeklyShop, ShopContainerType.AmmoniteWeekly);
    }

    /// <summary>Finished rewards that nobody claimed are lost.</summary>
    static void Reset(IEnumerable<QuestItem> quests)
    {
        foreach (var quest in quests) (quest.Level, quest.IsClaim) = (0, false);
    }

    /// <summary>The first time on a day that a player really comes to play.</summary>
    public static void Greet(Call call)
    {
        var player = call.Player;
        BringUpToNow(call.Desk, call.Document!, call.Now);
        SeasonResult.Tell(call);
        if (DayOf(call.Notes.LastVisit) == DayOf(call.Now)) return;
        call.Notes.LastVisit = call.Now;
        player.Record.LoginDays++;
        Counters.Add(player, QuestConditionType.LOGIN);
        if (player.Attendance.GetAttendance(AttendanceType.NEW) is { } attendance) Attend(attendance, call.Now);
    }

    static void Attend(AttendanceData attendance, DateTimeOffset now)
    {
        var isNextDay = attendance.LastDateTime is { } last && DayOf(last).AddDays(1) == DayOf(now);
        var days = DataRepository.Instance.AttendanceData.DailyRewards[AttendanceType.NEW].Count;
        attendance.AccumulatedDays = Math.Min(attendance.AccumulatedDays + 1, days);
        attendance.ContinuousDays = isNextDay ? attendance.ContinuousDays + 1 : 1;
        attendance.MaxContinuousDays = Math.Max(attendance.MaxContinuousDays, attendance.ContinuousDays);
        attendance.LastDateTime = now;
    }
}
