namespace Game;

/// <summary>What greets the player on arrival, while an event is running.</summary>
public partial class GameManager
{
    static SessionDataManager Session => Managers.Global.Session;

    void Welcome(Define.PlayType type)
    {
        var ui = Game.UI;
        if (type == Define.PlayType.Adventure && UserEvent.Instance.Adventure?.Ranking.Score is 0 or null)
            ui.OfferPopupUI<VideoGuide_Popup>()?.SetUrl(Managers.Global.Config.GetConfig<string>("Url.Adventure.Guide") ?? "");
        if (type == Define.PlayType.Field && !OfferOnce<BestHunter_Food_Popup>(EventType.BestHunter, Define.FeverType.EventFood, "FoodFever"))
            OfferOnce<ResourceWeek_Boost_Popup>(EventType.ResourceWeek, Define.FeverType.EventResource, "ResourceFever");

        if (PrevPlayType == Define.PlayType.Adventure && IsOngoing(EventType.Adventure))
            ui.OfferPopupUI<Adventure_Event_Popup>()?.ShowPassExpEffect();
        if (PrevPlayType == Define.PlayType.MutantRaid && Game.MutantBoss._playMode == MutantBossRaidManager.PlayMode.Event && IsOngoing(EventType.MBR))
            ui.OfferPopupUI<MutantBossRaid_Event_Popup>();
        if (PrevPlayType == Define.PlayType.PostApocalypse) LeaveWasteland();
    }

    static bool IsOngoing(EventType type) => DataRepository.Event.IsOngoing(type);

    /// <summary>A boost that the running event sells, once a run.</summary>
    static bool OfferOnce<T>(EventType type, Define.FeverType fever, string flag) where T : UI_Popup
    {
        if (!IsOngoing(type) || Session.ReadData<bool>(flag) || User.Me.Fever.IsEventFever(type, fever)) return false;
        Game.UI.OfferPopupUI<T>();
        Session.WriteData(flag, true);
        return true;
    }

    void LeaveWasteland()
    {
        if (DataRepository.Event.GetEventInOngoing(EventType.PostApocalypse) is { } running)
            Api.PostApocalypseStart(running.Id).OnResult((ok, reply) =>
            {
                if (!ok) return;
                if (Data.TutorialDeadUnit || Game.Unit.GetDeadUnits() is not { Length: > 0 }) Game.UI.OfferPopupUI<PostApocalypse_Event_Popup>();
                Game.postApocalypse.SetCurrentStageInfo(reply);
            });
        Game.postApocalypse.ClearMap();
    }
}
