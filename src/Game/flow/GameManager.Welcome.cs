namespace Game;

/// <summary>What greets the player on arrival, while an event is running.</summary>
public partial class GameManager
{
    void Welcome(Define.PlayType type)
    {
        if (type == Define.PlayType.Adventure && UserEvent.Instance.Adventure?.Ranking.Score is 0 or null)
            UI.OfferPopupUI<VideoGuide_Popup>()?.SetUrl(Managers.Global.Config.GetConfig<string>("Url.Adventure.Guide") ?? "");
        if (type == Define.PlayType.Field && !OfferOnce<BestHunter_Food_Popup>(EventType.BestHunter, Define.FeverType.EventFood, "FoodFever"))
            OfferOnce<ResourceWeek_Boost_Popup>(EventType.ResourceWeek, Define.FeverType.EventResource, "ResourceFever");

        if (PrevPlayType == Define.PlayType.Adventure && IsOngoing(EventType.Adventure))
            UI.OfferPopupUI<Adventure_Event_Popup>()?.ShowPassExpEffect();
        if (PrevPlayType == Define.PlayType.MutantRaid && Services.MutantBoss._playMode == MutantBossRaidManager.PlayMode.Event && IsOngoing(EventType.MBR))
            UI.OfferPopupUI<MutantBossRaid_Event_Popup>();
        if (PrevPlayType == Define.PlayType.PostApocalypse) LeaveWasteland();
    }

    static bool IsOngoing(EventType type) => DataRepository.Event.IsOngoing(type);

    /// <summary>A boost that the running event sells, once a run.</summary>
    static bool OfferOnce<T>(EventType type, Define.FeverType fever, string flag) where T : UI_Popup
    {
        if (!IsOngoing(type) || Session.ReadData<bool>(flag) || Me.Fever.IsEventFever(type, fever)) return false;
        UI.OfferPopupUI<T>();
        Session.WriteData(flag, true);
        return true;
    }

    void LeaveWasteland()
    {
        if (DataRepository.Event.GetEventInOngoing(EventType.PostApocalypse) is { } running)
            Api.PostApocalypseStart(running.Id).OnResult((ok, reply) =>
            {
                if (!ok) return;
                if (Settings.TutorialDeadUnit || Services.Unit.GetDeadUnits() is not { Length: > 0 }) UI.OfferPopupUI<PostApocalypse_Event_Popup>();
                Services.postApocalypse.SetCurrentStageInfo(reply);
            });
        Services.postApocalypse.ClearMap();
    }
}
