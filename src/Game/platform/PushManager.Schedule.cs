using Category = Game.PushCategoryType;

namespace Game;

/// <summary>Works out from the player's timers when there will be something to say.</summary>
public partial class PushManager
{
    /// <summary>Nests and eggs are worth a notice only after a real wait.</summary>
    const int HalfHour = 1800;

    const int ContestHour = 9;

    /// <summary>What is scheduled, by category and id. It ends with the program, like the notices themselves.</summary>
    readonly Dictionary<string, int> _scheduled = [];

    TaskUtil.DelayTaskMethod? dailySupplyTaskDelay;

    static string Text(string key) => Words.GetText(key);

    /// <summary>Few creatures have a name of their own.</summary>
    static string Text(string key, string name) => Words.GetDynamicText(key, name == "" ? "Zorvik" : name);

    static string KeyOf(Category category, string id) => id == "" ? $"NOTIFICATION_{category}" : $"NOTIFICATION_{category}_{id}";

    /// <summary>Everything anew: any reply may have changed any timer.</summary>
    void RegisterLocal()
    {
        _scheduled.Clear();
        Device.Notifications.CancelAll();
        if (!IsGranted) return;
        if (IsOn(Category.HUNT)) RegisterHunt();
        if (IsOn(Category.NEST)) RegisterNest();
        if (IsOn(Category.INCUBATOR)) RegisterIncubator();
        if (IsOn(Category.LOOT)) RegisterLoot();
        if (IsOn(Category.RAID)) RegisterRaid();
        if (IsOn(Category.FOOD)) RegisterFood();
        RegisterGrow();
        if (IsOn(Category.CONTEST)) RegisterContest();
        Schedule(Category.TIME_24, "", Text("push_title_24h"), Text("push_body_24h"), TimeSpan.FromDays(1).TotalSeconds);
        Schedule(Category.DAILY, "", Text("push_title_daily"), Text("push_body_daily"),
            TimeSpan.FromTicks(TimeManager.Instance.GetTomorrowRemain()).TotalSeconds);
        RegisterDailySupply();
    }

    void Schedule(Category category, string id, string title, string text, double seconds)
    {
        if (seconds <= 1 || !IsGranted) return;
        Cancel(category, id);
        _scheduled[KeyOf(category, id)] = Device.Notifications.Schedule(title, text, seconds);
    }

    void Cancel(Category category, string id)
    {
        if (_scheduled.Remove(KeyOf(category, id), out var known)) Device.Notifications.Cancel(known);
    }

    /// <summary>When the last group is home again, as far from its prey as it was on the way there.</summary>
    void RegisterHunt()
    {
        if (Me.Map.HuntingData.MaxBy(hunt => hunt.GetRemainTime()) is { } last)
            Schedule(Category.HUNT, "", Text("push_title_hunt"), Text("push_body_hunt"), 2 * last.GetTotalTime() - TimeManager.SecondsSince(last.StartedTime));
    }

    /// <summary>The next egg lies in every full nest from the start. Until it is due there is none.</summary>
    void RegisterNest()
    {
        int Rest(int unitId) => Me.GetUnit(unitId)?.GetRemainingCoolDown() ?? 0;
        var laying = Me.NestDatas.FindAll(nest => nest is { Slot1UnitId: not 0, Slot2UnitId: not 0 }
            && !(nest.EggStatus?.CreatedTime <= TimeManager.CurrentTime));
        if (laying.Count == 0) return;
        var rest = laying.Max(nest => Math.Max(Rest(nest.Slot1UnitId), Rest(nest.Slot2UnitId)));
        Schedule(Category.NEST, "", Text("push_title_nest"), Text("push_body_nest"), AfterRealWait(rest) + 2);
    }

    void RegisterIncubator()
    {
        var rest = Me.EggDatas.Select(egg => egg.GetRemainingTime()).DefaultIfEmpty().Max();
        if (rest > 0) Schedule(Category.INCUBATOR, "", Text("push_title_incubator"), Text("push_body_incubator"), AfterRealWait(rest));
    }

    static int AfterRealWait(int seconds) => seconds < HalfHour ? seconds + HalfHour : seconds;

    void RegisterLoot()
    {
        foreach (var loot in Me.Map.LootingData)
            Schedule(Category.LOOT, $"{loot.GroupId}", Text("push_title_loot", NameOf(loot.UnitIds.FirstOrDefault())), Text("push_body_loot"),
                loot.GetRemainTime());
        foreach (var point in Me.Map.LootPoints)
            if (point?.GetState() == LootPointState.RESPAWN)
                Schedule(Category.LOOT_REGEN, $"{point.LootIndex}", Text("push_title_lootgen"), Text("push_body_lootgen"),
                    Define.LootPointRespawnTime - TimeManager.SecondsSince(point.StartedTime!.Value));
    }

    static string NameOf(int unitId) => Me.GetUnit(unitId)?.Name ?? "";

    void RegisterRaid()
    {
        if (Me.Map.RaidData is { } raid && Services.Raid.CurrentRaidBoss != null)
            Schedule(Category.RAID, "", Text("push_title_raid"), Text("push_body_raid"), raid.GetRemainTime());
    }

    /// <summary>One food a second: it is worth a word only if it ends before the young have grown up.</summary>
    void RegisterFood()
    {
        var food = Services.Breed.ClientFood;
        if (food >= 1 && food <= Me.UnitDatas.Sum(unit => (long)unit.GetRemainingGrowthTime()))
            Schedule(Category.FOOD, "", Text("push_title_food"), Text("push_body_food"), food);
    }

    void RegisterGrow()
    {
        foreach (var id in growIds)
            if (Me.GetUnit(id) is { IsGrowthCompleted: false } unit)
                Schedule(Category.GROW, $"{id}", Text("push_title_grow", unit.Name), Text("push_body_grow"), unit.GetRemainingGrowthTime());
    }

    /// <summary>Tomorrow morning on the player's own clock.</summary>
    void RegisterContest()
    {
        var now = TimeZoneInfo.ConvertTime(TimeManager.CurrentTime, Device.TimeZone);
        var (title, text) = now.DayOfWeek switch
        {
            DayOfWeek.Saturday => (Text("push_title_contest_result"), "result"),
            DayOfWeek.Sunday => (Text("push_title_contest_application"), "application"),
            DayOfWeek.Friday => (Text("push_title_contest_round", Text("push_title_contest_final")), "round"),
            var day => (Text("push_title_contest_round", $"{(int)day}"), "round"),
        };
        Schedule(Category.CONTEST, "", title, Text("push_body_contest_" + text), (now.Date.AddDays(1).AddHours(ContestHour) - now.DateTime).TotalSeconds);
    }

    /// <summary>The chests start over at midnight, so one that would open later is none.</summary>
    void RegisterDailySupply()
    {
        if (!IsOn(Category.DAILY_SUPPLY)) return;
        var rest = DataRepository.Instance.SupplyData.GetRemainTime();
        if (rest <= TimeSpan.Zero || (TimeManager.CurrentTime + rest).Day != TimeManager.CurrentTime.Day) return;
        Cancel(Category.DAILY_SUPPLY, "");
        Schedule(Category.DAILY_SUPPLY, "", Text("push_title_daily_supply"), Text("push_body_daily_supply"), rest.TotalSeconds);
        dailySupplyTaskDelay?.Kill();
        dailySupplyTaskDelay = TaskUtil.TaskDelay(this, (float)rest.TotalSeconds, () => ShowNow("push_title_daily_supply"), realtime: true);
    }
}
