namespace Game;

/// <summary>A battle server. A tap shows its fields.</summary>
public class UI_TribeServerSlot : Component
{
    public Label NameText { get; set; } = null!;
    public Image StatusIcon { get; set; } = null!;
    public SceneObject IsWHIcon { get; set; } = null!;
    public SceneObject IsBaseIcon { get; set; } = null!;

    public void SetData(TribeServerInfo tribeServerInfo)
    {
        NameText.Text = tribeServerInfo.Name;
        IsWHIcon.Active = tribeServerInfo.HasWareHouse;
        IsBaseIcon.Active = tribeServerInfo.HasBase;
        Get<Button>()!.AddButtonEvent(() =>
        {
            Services.Tribe.SelectServerName = tribeServerInfo.Name;
            UI.ShowPopupUI<Tribe_JoinArea_Popup>().SetField(tribeServerInfo.Name);
        }, sound: false);
    }
}
