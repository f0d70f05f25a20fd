namespace Game;

/// <summary>The last three lines of the chat, in a panel that slides out from behind the dock.</summary>
public partial class UI_GameScene_Home
{
    const float Raised = 125;

    bool _isChat = true;

    /// <summary>A closed panel is no way to the chat.</summary>
    public bool IsChatOpen => _isChat;

    void SetChatPanel()
    {
        if (Settings.ParentalControl_Chat > 0) Settings.IsOpenChat = 0;
        _isChat = Settings.IsOpenChat == 1;
        GetButton(Buttons.ChatBtn).Object.Rect!.AnchoredPosition = new Vector2(0, _isChat ? Raised : 0);
        ShowChatLines();
    }

    /// <summary>Opens the panel, or closes it.</summary>
    public void ChatActiveBtn(bool isSaveState)
    {
        _isChat = !_isChat;
        GetButton(Buttons.ChatBtn).Object.Rect!.AnchorY(_isChat ? Raised : 0, 0.3f).Ease(Ease.OutCubic);
        if (isSaveState) Settings.IsOpenChat = _isChat ? 1 : 0;
        ShowChatLines();
    }

    void ShowChatLines()
    {
        GetImage(Images.ChatArrow).Object.LocalScale = new Vector3(1, _isChat ? 1 : -1, 1);
        GetImage(Images.ChatImg).Object.Active = _isChat;
        foreach (var line in ChatLines) line.Object.Active = _isChat;
        ShowQuiet();
        GameObserver.Call(GameObserverType.Game.IsChat);
    }

    /// <summary>While nobody has said anything, an invitation fills the panel.</summary>
    void ShowQuiet() => Object.FindChild("ChatQuiet")!.Active = _isChat && ChatLines[^1].Text == "";

    Label[] ChatLines => [GetTextMesh(Texts.ChatText_1), GetTextMesh(Texts.ChatText_2), GetTextMesh(Texts.ChatText_3)];

    /// <summary>The newest line is the lowest.</summary>
    public void SetChatText(string username, string message, bool isEmoji)
    {
        var lines = ChatLines;
        (lines[0].Text, lines[1].Text) = (lines[1].Text, lines[2].Text);
        lines[2].Text = $"{username} : {(isEmoji ? Words.GetText("chat_emoji") : message)}";
        ShowQuiet();
    }

    public void ResetHomeChat()
    {
        foreach (var line in ChatLines) line.Text = "";
        ShowQuiet();
    }
}
