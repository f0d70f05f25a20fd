namespace Game;

/// <summary>A small menu beside what was touched. It goes with the next tap elsewhere.</summary>
public abstract class TouchMenu_Popup : UI_Popup
{
    protected Rect Menu { get; private set; } = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        Menu = Part("BG").Rect!;
        // Where it has room depends on how tall its lines make it.
        Menu.Rebuild();
    }

    protected void Place(Vector2 centre)
    {
        var room = (Object.Rect!.Size - Menu.Size) / 2;
        Menu.Object.LocalPosition = new Vector3(Vector2.Clamp(centre, -room, room), 0);
    }

    protected Vector2 CentreOf(Rect rect)
    {
        var centre = Object.ToLocal(rect.Object.ToWorld(new Vector3((rect.Min + rect.Max) / 2, 0)));
        return new(centre.X, centre.Y);
    }
}

/// <summary>For a line: copy it, or report it if it is another's.</summary>
public class Chat_TouchChatBox_Popup : TouchMenu_Popup
{
    public enum Buttons { BGExitBtn, ReportBtn, CopyBtn }

    const float Gap = 10;

    public string Message { get; set; } = "";

    public override void FirstSetting()
    {
        Part("ReportBtn").Active = Services.Chat.CurrentChatTab.CurrentChatMessage.userid != Me.Id;
        base.FirstSetting();
        GetButton(Buttons.ReportBtn).AddButtonEvent(() =>
        {
            ClosePopupUI();
            Chat_Report_Popup.Open(Services.Chat.CurrentChatTab.CurrentChatMessage);
        });
        GetButton(Buttons.CopyBtn).AddButtonEvent(() =>
        {
            Device.Clipboard = Message;
            Util.Haptic(2);
            ClosePopupUI();
        });
    }

    public void SetPos(Rect rect) => Place(CentreOf(rect) - new Vector2(0, (rect.Height + Menu.Height) / 2 + Gap));
}

/// <summary>For a picture: see who it is, or hear no more of them.</summary>
public class Chat_TouchProfile_Popup : TouchMenu_Popup
{
    public enum Buttons { BGExitBtn, BlacklistBtn, ProfileBtn }

    const float Aside = 400;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.BlacklistBtn).AddButtonEvent(() =>
        {
            ClosePopupUI();
            UI.ShowPopupUI<Chat_BlackListQ_Popup>();
        });
        GetButton(Buttons.ProfileBtn).AddButtonEvent(() =>
        {
            ClosePopupUI();
            UserProfile_Popup.Open(Services.Chat.CurrentChatTab.CurrentChatMessage.userid ?? "");
        });
    }

    public void SetPos(Rect rect) => Place(CentreOf(rect) + new Vector2(Aside, 0));
}
