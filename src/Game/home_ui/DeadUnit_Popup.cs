namespace Game;

/// <summary>The dead that can still come back.</summary>
public class DeadUnit_Popup : UI_Popup
{
    public void RefreshUI() { }
}
