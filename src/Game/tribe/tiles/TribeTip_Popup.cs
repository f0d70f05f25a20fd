namespace Game;

/// <summary>A short word about tiles.</summary>
public class TribeTip_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn }
}
