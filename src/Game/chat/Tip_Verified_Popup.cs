namespace Game;

/// <summary>What it means to let the game recognise the device.</summary>
public class Tip_Verified_Popup() : Tip_Popup(18)
{
    public new enum Buttons { ATTAllowBtn }
    public new enum Images { ATTCheck }

    const int Allowed = 3;

    public Chat_Popup? ChatPopup { get; set; }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ATTAllowBtn).AddButtonEvent(OpenAppSetting);
    }

    public override void Init()
    {
        base.Init();
        var isAllowed = Settings.ATT_Autho == Allowed;
        GetButton(Buttons.ATTAllowBtn).Object.Active = !isAllowed;
        GetImage(Images.ATTCheck).Object.Active = isAllowed;
    }

    protected override void OnRewarded() => ChatPopup?.CheckTipReddot();

    public static void OpenAppSetting() => Privacy.OpenAppSettings();
}
