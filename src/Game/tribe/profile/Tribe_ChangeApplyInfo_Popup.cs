namespace Game;

/// <summary>What the tribe says to those who look for one.</summary>
public class Tribe_ChangeApplyInfo_Popup : TribePopup
{
    public enum Buttons { BGExitBtn, ChangeApplyInfoBtn }
    public enum Images { TouchGuard }
    public enum Texts { InfoCountText }

    TextInput _applyInfoInput = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _applyInfoInput = Part<TextInput>("TribeInfoInput");
        _applyInfoInput.Limit = TribeData.LongestInfo;
        _applyInfoInput.Changed += _ => ShowLength();
        GetButton(Buttons.ChangeApplyInfoBtn).AddButtonEvent(Change);
    }

    public override void Init()
    {
        base.Init();
        _applyInfoInput.SetQuietly(Tribe?.ApplyInfo ?? "");
        ShowLength();
    }

    void ShowLength() => GetTextMesh(Texts.InfoCountText).Text = $"{_applyInfoInput.Text.Length}/{TribeData.LongestInfo}";

    void Change()
    {
        var text = _applyInfoInput.Text;
        if (text == Tribe?.ApplyInfo) Exit();
        else Save(Api.ChangeApplyInfo(text), tribe => tribe.ApplyInfo == text);
    }
}
