namespace Game;

/// <summary>The signpost at which players choose whom they see at home.</summary>
public class HomeZorvikFilter : Component, IHitCasting
{
    public int CastOrder => 1;

    protected override void OnStart()
    {
        Object.GetInChildren<SortGroup>(inactive: true)!.Order = (int)(Object.Position.Y * -1000);
        Object.Active = Managers.Global.Config.GetConfig<bool>("HomeZorvikFilter");
    }

    public void Hit()
    {
        UI.ShowPopupUI<HomeZorvikFilter_Popup>();
        Managers.Global.Event.SendEvent_ZorvikHomeFilterClick();
    }
}
