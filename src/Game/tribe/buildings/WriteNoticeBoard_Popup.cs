using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>Writes on the tribe's board: on a fresh sheet, or on one that was left half written.</summary>
public class WriteNoticeBoard_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, WriteBtn }
    public enum Images { TouchGuard }
    public enum Texts { NoticeText }

    int _noticeBoardEntityId;
    TribeNoticeBoardInfo_Popup? _popup;

    TextInput Field => GetTextMesh(Texts.NoticeText).Object.GetInParent<TextInput>()!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        // The field counts whole characters, so none is cut in half.
        Field.Limit = TribeRules.LongestNotice;
        Field.SetQuietly(Services.Tribe.Drafts.GetValueOrDefault(Name) ?? "");
        Field.Changed += text => Services.Tribe.Drafts[Name] = text;
        GetButton(Buttons.WriteBtn).AddButtonEvent(WriteBtn);
    }

    public void Init(int noticeBoardEntityId, TribeNoticeBoardInfo_Popup popup) => (_noticeBoardEntityId, _popup) = (noticeBoardEntityId, popup);

    public override void Exit()
    {
        Services.Tribe.Drafts.Remove(Name);
        base.Exit();
    }

    void WriteBtn()
    {
        var text = Field.Text;
        Services.Tribe.Order(new NoticeBoardCommandWrapper { Command = new() { TargetEntityId = _noticeBoardEntityId, Content = text } });
        if (_popup is { IsAlive: true }) _popup.SetNoticeText(text);
        Exit();
    }
}
