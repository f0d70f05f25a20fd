namespace Game;

/// <summary>Hides how one map turns into the next.</summary>
public class NewMap_Popup : UI_Popup
{
    public void FadeAction(bool isBlack) { }
}
