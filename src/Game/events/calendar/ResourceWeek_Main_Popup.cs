namespace Game;

/// <summary>The week of resources: which of them count more on which day, and where to exchange them.</summary>
public class ResourceWeek_Main_Popup : EventPopup
{
    public enum Buttons { BGExitBtn, RankBtn }

    public override EventType Event => EventType.ResourceWeek;

    protected override void InitTab()
    {
        var _eventPhaseTag = Object.GetInChildren<UI_EventPhaseTag>(inactive: true)!;
        _eventPhaseTag.Init(Running);
        Tabs.SetAction("MainBtn", () => ShowPanel<ResourceWeek_Main>(), () => GetPanel<ResourceWeek_Main>() != null);
        Tabs.SetAction("ShopBtn", () => ShowPanel<ResourceWeek_Shop>(), IsShopClosed);
    }

    bool IsShopClosed()
    {
        if (GetPanel<ResourceWeek_Shop>() != null) return true;
        if (DataRepository.Event.IsOngoing(Event)) return false;
        UI.ShowTextNotify("resource_exchange_invaild");
        return true;
    }
}
