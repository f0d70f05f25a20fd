namespace Game;

/// <summary>Tells the statistics what players reach, and starts the player's day.</summary>
public class CustomEventManager
{
    const int FirstPurchase = 1;

    /// <summary>The version with which the player began; stands in front of most values.</summary>
    public string VersionCode { get; set; } = "";

    static void Log(string name, string parameter, string value) => EventTracker.LogCustomEvent(name, parameter, value);

    public void SendEvent_Hatch(string value) => Log("Hatch", "egg_hatch", VersionCode + value);

    public void SendEvent_Reward_Video(string value) => Log("Reward_Video", "reward_video", VersionCode + value);

    public void SendEvent_Tutorial(int step) => Log("Tutorial", "tutorial", VersionCode + step);

    /// <summary>A step of the way from the first start to a regular player.</summary>
    public void SendEvent_KPI_Funnel(string step)
    {
        var days = (int)(TimeManager.CurrentTime - Me.CreatedDate).TotalDays;
        var record = Me.Record;
        Log("kpi_funnel", "kpi_funnel", $"{VersionCode}_{step}_{record.PlayTime}_{record.BestLevel}_{days}");
        EventTracker.LogAttributionEvent(step);
        Prefs.SetString("Last_KPI", step);
    }

    public void SendEvent_ContentEvent(string value) => Log("content_event", "content_event", $"{VersionCode}_{value}");

    public void SendEvent_OnlineShopEvent() => Log("onlineshop_open", "onlineshop_open", VersionCode);

    public void SendEvent_OpenEvent(Event data) => Log("open_event", "open_event", $"{data.Id}_{data.Type}");

    public void SendEvent_InvitedUserEnter() => LogInvitation("Invited");

    public void SendEvent_InviteFriendAchieve() => LogInvitation("Achieved");

    void LogInvitation(string what) =>
        Log("inviteFriend", "inviteFriend", $"{what}_{VersionCode}_inviteUserId_{Me.InviteUser}_currentUserId_{Me.Id}");

    public void SendEvent_API(string path) => Log("API", "API", $"{VersionCode}_{path}");

    public void SendEvent_DailySupplyClaim(int index) => Log("DailySupply", "DailySupply", $"Claimed_{index}");

    public void SendEvent_TryGetLostMutation(Define.CollectionType type, Define.CollectionTierType tier) =>
        Log("LostMutation", "LostMutation", $"Restore_{type}_{tier}");

    public void SendEvent_ZorvikHomeFilterClick() => Log("ZorvikHomeFilter", "ZorvikHomeFilter", VersionCode);

    public void SendEvent_TryPostApocalypseStage(int stage, int level) => Log("PostApocalypse", "PostApocalypse", $"Try_{stage}_{level}_{VersionCode}");

    public void SendEvent_ClearPostApocalypseStage(int stage, int level) => Log("PostApocalypse", "PostApocalypse", $"Clear_{stage}_{level}_{VersionCode}");

    public void SendEvent_PurchaseHomeSkin(int eventId, int skinId) =>
        Log("HomeSkin", "HomeSkin", $"PurchaseHomeSkin_{Me.Id}_{eventId}_{skinId}_{VersionCode}");

    public void SendEvent_GetUniqueHomeSkin(int eventId) => Log("HomeSkin", "HomeSkin", $"UniqueHomeSkin_{Me.Id}_{eventId}_{VersionCode}");

    public void SendEvent_Ranking_Action(string type) => Log("RankAction", "RankAction", $"OpenRankPopup_{VersionCode}_{type}");

    public void SendAttributionEventFirstPurchase()
    {
        if (Me.IapCounter == FirstPurchase) EventTracker.LogAttributionEvent("FirstPurchase");
    }

    /// <summary>On a new day the red dots of yesterday come back and looks on loan may have run out.</summary>
    public void DayCheck()
    {
        var (today, last) = (TimeManager.CurrentTime.Day, Settings.PlayDayNow);
        if (today == last) return;
        Settings.PlayDayNow = today;
        Me.HomeSkin.CheckExpiredSkin();
        Me.ProfileSkin.CheckExpiredSkin();
        if (last == Define.LocalDataNull) return;
        Settings.IsShowRVReddot = 0;
        Prefs.Save();
    }
}
