namespace Game;

/// <summary>The line to the chat server.</summary>
public class ChatHubConnector
{
    public void Init() { }

    public void Clear() { }

    /// <summary>Once the platform services are ready.</summary>
    public void InitializeConnection() { }
}
