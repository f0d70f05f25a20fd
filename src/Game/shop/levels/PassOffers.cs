namespace Game;

/// <summary>The rows of a level pass that can be bought. The template says which.</summary>
public abstract class PassOffers : UI_Popup
{
    public enum Buttons { BGExitBtn, ExitBtn }
    public enum Images { TouchGuard }

    protected override SceneObject Panel => Part("List");

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
    }
}

public class Quest_PassPage_Popup : PassOffers;

public class Growth_PassPage_Popup : PassOffers;

public class NormalMBR_PassPage_Popup : PassOffers;
