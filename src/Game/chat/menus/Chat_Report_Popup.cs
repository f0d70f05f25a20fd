namespace Game;

/// <summary>What is wrong with the line that was touched.</summary>
public class Chat_Report_Popup : UI_Popup
{
    public enum Buttons
    {
        BGExitBtn, SubmitBtn, AdvertisingFraudBtn, ObsceneRemarksBtn, SwearBtn, PoliticallySensitiveRemarksBtn, IllegalActivityBtn, OtherBtn,
    }

    Button? _currentActiveButton;

    public override void FirstSetting()
    {
        base.FirstSetting();
        for (var reason = Buttons.AdvertisingFraudBtn; reason <= Buttons.OtherBtn; reason++)
        {
            var button = GetButton(reason);
            button.AddButtonEvent(() => Choose(button == _currentActiveButton ? null : button));
        }
        GetButton(Buttons.SubmitBtn).AddButtonEvent(Submit);
    }

    public override void Init()
    {
        base.Init();
        Choose(null);
    }

    void Choose(Button? button)
    {
        _currentActiveButton = button;
        for (var reason = Buttons.AdvertisingFraudBtn; reason <= Buttons.OtherBtn; reason++)
            GetButton(reason).Object.Part("Check").Active = GetButton(reason) == button;
        GetButton(Buttons.SubmitBtn).Interactable = button != null;
    }

    /// <summary>The reason is the button's name without its last three letters.</summary>
    void Submit()
    {
        if (_currentActiveButton is not { } chosen) return;
        Services.Chat.CurrentChatTab.Report(chosen.Name[..^3]).Forget();
        Exit();
    }
}
