using Zorvik.Chat.Models;

namespace Game;

/// <summary>What is wrong with a line, or with a player.</summary>
public class Chat_Report_Popup : UI_Popup
{
    public enum Buttons
    {
        BGExitBtn, SubmitBtn, AdvertisingFraudBtn, ObsceneRemarksBtn, SwearBtn, PoliticallySensitiveRemarksBtn, IllegalActivityBtn, OtherBtn,
    }

    ChatMessage _line;
    Button? _currentActiveButton;

    public static void Open(ChatMessage line) => UI.ShowPopupUI<Chat_Report_Popup>()._line = line;

    public static void Open(User player) => Open(new ChatMessage { userid = player.Id, username = player.UserName });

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
        Exit(() => Services.Chat.Report(_line, chosen.Name[..^3]).Forget());
    }
}
