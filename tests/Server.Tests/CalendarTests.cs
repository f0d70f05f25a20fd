namespace Server.Tests;

public class CalendarTests(TestServer server) : IClassFixture<TestServer>
{
    [Fact]
    public async Task A_new_day_begins_with_the_first_request_after_midnight()
    {
        var ada = await TestPlayer.SignUp(server);
        await ada.Do("user/nest-add", new { pos = 1, reward = true, useTicket = true });
        var sunday = await ada.SignIn();
        Assert.Equal((1, 1, 1), (sunday.NestRVCount, sunday.Record.LoginDays, sunday.DailyCount.DailyQuestProgress.GetProgress(Define.ItemType.GoldTicket)));

        await server.Wait(12 * 3600);
        // Monday the first: day, week and month are new at once.
        var monday = Json.Read<User>((await ada.Do("user/refresh")).ToString())!;
        Assert.Equal((0, 2, 2), (monday.NestRVCount, monday.Record.LoginDays, monday.Attendance.NewUser!.ContinuousDays));
        Assert.Equal(0, monday.DailyCount.DailyQuestProgress.GetProgress(Define.ItemType.GoldTicket));
        Assert.Equal(0, monday.DailyCount.WeeklyQuestProgress.GetProgress(Define.ItemType.GoldTicket));
        Assert.Equal(1, monday.DailyCount.DailyQuestProgress.GetProgress(QuestConditionType.LOGIN));

        // Twice a day it changes nothing, but sends the same.
        var again = Json.Read<User>((await ada.Do("user/refresh")).ToString())!;
        Assert.Equal(2, again.Record.LoginDays);
    }

    [Fact]
    public async Task Days_begin_again_when_a_clock_that_was_ahead_is_put_right()
    {
        var ada = await TestPlayer.SignUp(server);
        var now = await server.Time();
        using (var file = server.OpenFile())
            file.Execute("UPDATE player SET sum = '', document = json_set(document, '$.DeadUnitDatas', json($1)) WHERE id = $2",
                $$"""[{"Id":9,"RevivableTime":"{{now.AddDays(3):O}}"}]""", ada.UserId);
        foreach (var clock in new[] { now.AddYears(1), now })
        {
            server.Kill();
            await server.Start($"{clock:O}");
            await ada.SignIn();
        }
        // The tomb has waited for them.
        Assert.Single((await ada.SignIn()).DeadUnitDatas);
        await server.Wait(24 * 3600);
        Assert.Equal((await server.Time()).Date, (await ada.SignIn()).Quests.DailyLastUpdateTime.UtcDateTime.Date);
    }

    [Fact]
    public async Task A_machine_that_has_forgotten_the_time_goes_on_from_the_last_visit()
    {
        var now = await server.Time();
        await TestPlayer.SignUp(server);
        server.Kill();
        await server.Start("2009-01-01T00:00:00Z");
        Assert.InRange(await server.Time(), now, now.AddMinutes(1));
        server.Kill();
        await server.Start($"{now:O}");
    }

    [Fact]
    public async Task Within_four_weeks_every_event_comes_round_and_has_its_record()
    {
        var ada = await TestPlayer.SignUp(server);
        var seen = new SortedSet<string>();
        for (var day = 0; day < 28; day += 4, await server.Wait(4 * 24 * 3600))
            foreach (var (kind, record) in (JObject)(await ada.Do("event/userevent-get"))["userEvent"]!)
                if ((int)record!["EventId"]! > 0) seen.Add(kind);
        Assert.Equal(["Adventure", "BestHunter", "BoardReward", "MbrEvent", "PostApocalypse", "ResourceWeek", "TribalClash"], seen);
    }
}
