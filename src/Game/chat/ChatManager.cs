namespace Game;

/// <summary>What the channels say.</summary>
public class ChatManager : Component
{
    public void Init() { }

    public void SetTribeChat() { }
}
