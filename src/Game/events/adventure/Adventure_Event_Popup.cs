namespace Game;

/// <summary>The event around the tile-matching game.</summary>
public class Adventure_Event_Popup : UI_Popup
{
    public void ShowPassExpEffect() { }
}
