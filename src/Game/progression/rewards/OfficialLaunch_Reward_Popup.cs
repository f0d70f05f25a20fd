namespace Game;

/// <summary>The gift for the day on which the game came out: a nest with a look of its own.</summary>
public class OfficialLaunch_Reward_Popup : UI_Popup
{
    public enum Buttons { BGExit }
    public enum Images { TouchGuard }

    const int LaunchNest = 23;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.BGExit).AddButtonEvent(Close);
    }

    protected override void Open()
    {
        if (Get<Group>() is not { } light) return;
        KeepGuard(true);
        light.Alpha = 0;
        light.FadeTo(1, 0.8).Real().OnComplete(() => KeepGuard(false));
    }

    public void Close()
    {
        ClosePopupUI();
        UI.StartNewsLetterEffect(new HomeSkinItem(LaunchNest, HomeSkinType.nest, limitDateDay: 0));
    }
}
