namespace Game;

/// <summary>What a tribe has written on its board, to be read and copied.</summary>
public class NoticeBoard_Popup : UI_Popup, IAboutStructure
{
    public enum Buttons { BGExitBtn, CopyBtn }
    public enum Images { TouchGuard }
    public enum Texts { NoticeText }

    string _text = "";

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.CopyBtn).AddButtonEvent(CopyText);
    }

    public override void Init()
    {
        base.Init();
        Managers.Global.Sound.Play("Wall", 1);
    }

    void IAboutStructure.SetStructure(TribeStructure structure) => SetUI((NoticeBoard)structure);

    public void SetUI(NoticeBoard board) => SetNoticeText(board.Data.Content ?? "");

    public void SetNoticeText(string text)
    {
        _text = text;
        GetTextMesh(Texts.NoticeText).Quote(text, "tribe_board_empty");
        GetButton(Buttons.CopyBtn).Interactable = text != "";
    }

    void CopyText()
    {
        Device.Clipboard = _text;
        Util.Haptic(2);
    }
}
