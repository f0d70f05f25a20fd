namespace Game;

/// <summary>What the channels say.</summary>
public class ChatManager : Component
{
    /// <summary>Whether the player has opened the chat.</summary>
    public bool IsActiveChat { get; set; }

    public void Init() { }

    public void SetTribeChat() { }
}
