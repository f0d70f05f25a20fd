namespace Game;

/// <summary>The line to the chat server.</summary>
public class ChatHubConnector
{
    public void Init() { }

    public void Clear() { }
}
