namespace Game;

/// <summary>The screen of each kind of event. One without a screen stays out of the calendar.</summary>
public static class EventDoors
{
    static readonly Dictionary<EventType, string> _screens = new()
    {
        [EventType.MBR] = nameof(MutantBossRaid_Event_Popup),
        [EventType.Adventure] = nameof(Adventure_Event_Popup),
        [EventType.BoardReward] = nameof(BoardReward_Main_Popup),
        [EventType.BestHunter] = nameof(BestHunter_Main_Popup),
        [EventType.PostApocalypse] = nameof(PostApocalypse_Event_Popup),
        [EventType.ResourceWeek] = nameof(ResourceWeek_Main_Popup),
        [EventType.TribalClash] = nameof(TribalClash_Popup),
    };

    public static bool Has(EventType type) => _screens.ContainsKey(type);

    public static void Open(Event running)
    {
        if (running.Type == EventType.PostApocalypse) EnterWasteland(running);
        else if (_screens.TryGetValue(running.Type, out var screen)) UI.ShowPopupUI<UI_Popup>(screen);
        GameObserver.Call(GameObserverType.Event.ON_EVENT_POPUP_OPEN);
    }

    /// <summary>Its screen shows the stage, which only the server knows.</summary>
    static void EnterWasteland(Event running) => Api.PostApocalypseStart(running.Id).OnResult((ok, reply) =>
    {
        if (!ok || reply == "") return;
        Services.postApocalypse.SetCurrentStageInfo(reply);
        UI.ShowPopupUI<PostApocalypse_Event_Popup>();
    });
}
