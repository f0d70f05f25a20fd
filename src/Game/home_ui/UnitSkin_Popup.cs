namespace Game;

/// <summary>The look of a creature, part by part, and the code that passes it on.</summary>
public class UnitSkin_Popup : UI_Popup
{
    public void SetSkin(Skin skin) { }
}
