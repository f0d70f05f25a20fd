namespace Game;

/// <summary>What the tribe says to those who look for one.</summary>
public class Tribe_ChangeApplyInfo_Popup : TribePopup
{
    public enum Buttons { BGExitBtn, ChangeApplyInfoBtn }
    public enum Images { TouchGuard }
    public enum Texts { InfoCountText }

    const int Longest = 80;

    TextInput _applyInfoInput = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _applyInfoInput = Part<TextInput>("TribeInfoInput");
        _applyInfoInput.Limit = Longest;
        _applyInfoInput.Changed += _ => ShowLength();
        GetButton(Buttons.ChangeApplyInfoBtn).AddButtonEvent(Change);
    }

    public override void Init()
    {
        base.Init();
        _applyInfoInput.SetQuietly(Tribe?.ApplyInfo ?? "");
        ShowLength();
    }

    void ShowLength() => GetTextMesh(Texts.InfoCountText).Text = $"{_applyInfoInput.Text.Length}/{Longest}";

    void Change()
    {
        var text = _applyInfoInput.Text;
        if (text == Tribe?.ApplyInfo) Exit();
        else Save(Api.ChangeApplyInfo(text), tribe => tribe.ApplyInfo == text);
    }
}
