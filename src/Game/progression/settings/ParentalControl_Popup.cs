namespace Game;

/// <summary>Two locks behind a PIN: on the chat, and on buying. The first PIN that is entered becomes the PIN.</summary>
public class ParentalControl_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, PinSet_OkBtn, LostPinBtn, PurchaseBtn, ChatBtn, PrivateBtn, SupportBtn }
    public enum Images { TouchGuard, PinSetPanel, SettingPanel, SupportPanel }
    public enum Texts { NotMatchedText }

    const int PinLength = 4;

    bool _isPrivateNum = true;
    TextInput _pinInputField = null!;
    string _pinNum = "";

    public override void FirstSetting()
    {
        base.FirstSetting();
        _pinInputField = Part<TextInput>("PinInputField");
        (_pinInputField.Limit, _pinInputField.Hidden) = (PinLength, _isPrivateNum);
        _pinInputField.Changed += TakeDigits;
        _pinInputField.Submitted += _ => CheckOrSetNumber();
        TakeDigits("");

        GetButton(Buttons.PinSet_OkBtn).AddButtonEvent(CheckOrSetNumber);
        GetButton(Buttons.PrivateBtn).AddButtonEvent(OnPrivateBtn);
        GetButton(Buttons.LostPinBtn).AddButtonEvent(ShowSupportPanel);
        GetButton(Buttons.SupportBtn).AddButtonEvent(Exit);
        GetButton(Buttons.ChatBtn).AddButtonEvent(ChatOnOff);
        GetButton(Buttons.PurchaseBtn).AddButtonEvent(PurchaseOnOff);
    }

    void TakeDigits(string typed)
    {
        _pinNum = string.Concat(typed.Where(char.IsAsciiDigit));
        _pinInputField.SetQuietly(_pinNum);
        GetButton(Buttons.PinSet_OkBtn).Interactable = _pinNum.Length == PinLength;
    }

    public void OnPrivateBtn()
    {
        _isPrivateNum = !_isPrivateNum;
        GetButton(Buttons.PrivateBtn).Get<Image>()!.Sprite = Pictures.Load<Sprite>(_isPrivateNum ? "Hide_Off_Icon" : "Hide_On_Icon");
        _pinInputField.Hidden = _isPrivateNum;
    }

    public void CheckOrSetNumber()
    {
        if (_pinNum.Length < PinLength) return;
        if (Settings.ParentalControlPinNumber == "") Settings.ParentalControlPinNumber = _pinNum;
        if (Settings.MatchParentalControlPin(_pinNum)) ShowSettingPanel();
        else GetTextMesh(Texts.NotMatchedText).Object.Active = true;
    }

    public void ShowSettingPanel()
    {
        Turn(Images.SettingPanel);
        ShowLocks();
    }

    public void ShowSupportPanel() => Turn(Images.SupportPanel);

    void Turn(Images page)
    {
        GetImage(Images.PinSetPanel).Object.Active = false;
        var panel = GetImage(page).Object;
        panel.Active = true;
        panel.LocalScale = Vector3.Zero;
        panel.ScaleTo(1, 0.2f).Ease(Ease.OutBack).Real();
    }

    void ShowLocks()
    {
        GetButton(Buttons.ChatBtn).ShowSwitch(Settings.ParentalControl_Chat > 0);
        GetButton(Buttons.PurchaseBtn).ShowSwitch(Settings.ParentalControl_Purchase != 0);
    }

    public void ChatOnOff()
    {
        Settings.ParentalControl_Chat = Settings.ParentalControl_Chat == 0 ? 1 : 0;
        ShowLocks();
    }

    public void PurchaseOnOff()
    {
        Settings.ParentalControl_Purchase = Settings.ParentalControl_Purchase == 0 ? 1 : 0;
        ShowLocks();
    }
}
