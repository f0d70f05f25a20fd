namespace Game;

/// <summary>What the rows of the quest pass bring.</summary>
public class Quest_PassPage_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, ExitBtn }
    public enum Images { TouchGuard }

    protected override SceneObject Panel => Object.FindChild("List")!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
    }
}
