namespace Game;

/// <summary>The last lines of the chat.</summary>
public partial class UI_GameScene_Home
{
    ChatPreview _chat = null!;

    /// <summary>A closed panel is no way to the chat.</summary>
    public bool IsChatOpen => _chat.IsOpen;

    /// <summary>Opens the panel, or closes it.</summary>
    public void ChatActiveBtn(bool isSaveState) => _chat.Toggle(isSaveState);
}
