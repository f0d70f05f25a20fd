namespace Game;

/// <summary>
/// Brings messages to this device while the game runs: the game's own server hands them over on the line of the chat.
/// Another service takes the place of this class and of nothing else.
/// </summary>
public static class MessageService
{
    /// <summary>The name by which this device can be reached. Comes from another thread.</summary>
    public static event Action<string>? TokenReceived;

    /// <summary>Comes from another thread.</summary>
    public static event Action<RemoteMessage>? MessageReceived;

    public static void Start()
    {
        var device = Device.Id;
        Task.Run(() => TokenReceived?.Invoke(device)).Forget();
    }

    public static void Deliver(RemoteMessage message) => Task.Run(() => MessageReceived?.Invoke(message)).Forget();
}
