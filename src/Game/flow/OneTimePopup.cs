using System.Collections;
using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>Popups that the game offers of its own accord, each at most once a run and never on top of another.</summary>
public class OneTimePopup
{
    /// <summary>Within this time an event is promoted only on its first days.</summary>
    static readonly TimeSpan PromotionWindow = TimeSpan.FromDays(14);

    Routine? _rankings, _season;

    static UserPlayPhase Phase => Me.PlayPhase;

    public void ShowAll()
    {
        ShowRestored();
        ShowAttendance();
        ShowPurchasePromotion();
        ShowPheromone();
        ShowContest();
        ShowEventRankingReward();
        ShowTribeSeason();
        ShowEventPromo();
    }

    /// <summary>News that come with a reply wait until there is a home to show them.</summary>
    public static void Keep(JObject reply)
    {
        if (reply["RestoredFrom"] is { } from) Session.WriteData("RestoredFrom", Json.Read<DateTimeOffset>(from));
        if (reply[nameof(TribeSeasonResult)] is { } season) Settings.SeasonNews = Json.Read<TribeSeasonResult>(season);
    }

    /// <summary>The server had to take the player's state from a copy.</summary>
    static void ShowRestored()
    {
        if (Session.ReadData<DateTimeOffset>("RestoredFrom") is not { Year: > 1 } from) return;
        Session.WriteData("RestoredFrom", default(DateTimeOffset));
        var when = TimeZoneInfo.ConvertTime(from, Device.TimeZone).ToString("g", TextUtils.DateForm);
        UI.ShowPopupUI<TextNoti_Popup>().SetString(Words.GetDynamicText("data_restored", when), isAutoClose: false);
    }

    public void ShowAttendance()
    {
        if (Phase > UserPlayPhase.AFTER_HATCH30_QUEST && Me.Attendance.GetAttendance(AttendanceType.NEW) != null)
            UI.ShowCleanPopup<Attendance_Popup>();
    }

    public void ShowPurchasePromotion()
    {
        if (Phase > UserPlayPhase.AFTER_HATCH50_CONTEST && !Me.PromotionClaims.Contains((int)Define.FreePromotionType.FirstPurchase))
            UI.ShowCleanPopup<FirstPurchase_Popup>();
    }

    /// <summary>Once in a player's life, unless they have found out by themselves.</summary>
    public void ShowPheromone()
    {
        if (Settings.HasSeenPheromone || !Breeding.CanBoost(Me) || Me.GetItem(Define.ItemType.Pheromone) == 0) return;
        if (Me.Record.UseItems.ContainsKey(nameof(Define.ItemType.Pheromone))) Settings.HasSeenPheromone = true;
        else UI.ShowCleanPopup<PheromoneOpen_Popup>(_ => Settings.HasSeenPheromone = true);
    }

    /// <summary>Every day of the contest has something new to tell.</summary>
    public void ShowContest()
    {
        var day = TimeManager.CurrentTime.UtcDateTime.DayOfWeek;
        if (Phase < UserPlayPhase.AFTER_HATCH50_CONTEST || Settings.LastDay == (int)day) return;
        (Settings.IsShowContestResult, Settings.LastDay) = (0, (int)day);
        UI.ShowCleanPopup<Contest_Text_Popup>(popup => popup.SetDayNotiStringAndIcon(day));
    }

    public void ShowAchievementPopup(int type) => UI.ShowCleanPopup<Achievement_Reward_Popup>(popup => popup.Init(type));

    /// <summary>Several days may begin before the player comes home to hear of it.</summary>
    public void ShowEventRankingReward()
    {
        UI.StopRoutine(_rankings);
        _rankings = UI.StartRoutine(CheckRankings());
    }

    static IEnumerator CheckRankings()
    {
        while (!UI.IsHomeClear) yield return null;
        yield return EventUtils.CheckRankingRewards();
    }

    /// <summary>The prizes are in the mailbox already.</summary>
    public void ShowTribeSeason()
    {
        UI.StopRoutine(_season);
        _season = UI.StartRoutine(CheckSeason());
    }

    static IEnumerator CheckSeason()
    {
        while (!UI.IsHomeClear) yield return null;
        if (Settings.SeasonNews == null || !Services.Tribe.HasTribe) yield break;
        Services.Tribe.SyncTribeData(true, () =>
        {
            if (Settings.SeasonNews is { } season) UI.ShowStackablePopup<Tribe_RankReward_Popup>(popup =>
            {
                popup.SetData(season.Rank, season.Points, season.Egg, season.Place);
                Settings.SeasonNews = null;
            });
        });
    }

    // --- Events

    public void ShowEventPromo()
    {
        foreach (var type in new[] { EventType.PostApocalypse, EventType.BoardReward, EventType.Adventure }) ShowEventPromo(type);
    }

    /// <summary>An offer must never stop the game: what goes wrong is only reported.</summary>
    public void ShowEventPromo(EventType eventType)
    {
        try
        {
            if (Phase >= UserPlayPhase.AFTER_HATCH70_EVENT) Promote(eventType);
        }
        catch (Exception failure)
        {
            Managers.ReportFailure("I", failure.ToString(), "ShowEventPromo Error", "ShowEventPromo");
        }
    }

    /// <summary>Once a day, on the first days of each window, until something is bought.</summary>
    static void Promote(EventType type)
    {
        if (DataRepository.Event.GetEventInOngoing(type) is not { } running)
        {
            if (Settings.EventPromotionShow[type] == Define.LocalDataNull) return;
            Settings.EventPromotionShow[type] = Define.LocalDataNull;
            Settings.EventPromotionStart[type] = DateTimeOffset.MinValue;
            return;
        }
        if (Pictures.GetEventPromotion(running) is not { } promotion
            || UserEvent.Instance.GetUserEvent(running.Id) is not { } record || promotion.IsTaken(record)) return;

        var now = TimeManager.CurrentTime;
        var today = TimeZoneInfo.ConvertTime(TimeManager.CurrentTime, Device.TimeZone).Day;
        var isOver = now - Settings.EventPromotionStart[type] >= PromotionWindow;
        if (Settings.EventPromotionShow[type] == today && !isOver) return;
        if (isOver) Settings.EventPromotionStart[type] = TimeManager.CurrentTime;
        Settings.EventPromotionShow[type] = today;
        if (EventUtils.GetPromotionLeft(type) > TimeSpan.Zero) UI.ShowCleanPopup<UI_Popup>(name: promotion.Popup);
    }
}
