namespace Game;

/// <summary>What the leaders have to say to all members.</summary>
public class Tribe_Announcement_Popup : TribePopup
{
    public enum Buttons { BGExitBtn, OkBtn }
    public enum Images { TouchGuard }
    public enum Texts { TribeAnnouncementText }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.OkBtn).AddButtonEvent(Exit);
    }

    public override void Init()
    {
        base.Init();
        GetTextMesh(Texts.TribeAnnouncementText).Quote(Tribe?.Notice, "tribe_announcement_empty");
    }
}
