namespace Game;

/// <summary>The board for those who may write on it.</summary>
public class TribeNoticeBoardInfo_Popup : StructureInfo_Popup<NoticeBoard>
{
    public enum Buttons { BGExitBtn, DestroyBtn, WriteBtn, RepairBtn }
    public enum Images { TouchGuard, HP }
    public enum Texts { HPText, NoticeText }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.WriteBtn).AddButtonEvent(() => UI.ShowPopupUI<WriteNoticeBoard_Popup>().Init(Structure.Id, this));
    }

    public override void SetUI(NoticeBoard structure)
    {
        base.SetUI(structure);
        SetNoticeText(structure.Data.Content ?? "");
    }

    public void SetNoticeText(string text) => GetTextMesh(Texts.NoticeText).Quote(text, "tribe_board_empty");
}
