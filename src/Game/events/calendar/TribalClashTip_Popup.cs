namespace Game;

/// <summary>How a tribe earns points.</summary>
public class TribalClashTip_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn }
    public enum Images { TouchGuard }

    protected override SceneObject Panel => Part("Panel");
}
