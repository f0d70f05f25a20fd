namespace Game;

public record RemoteMessage(string Id, IReadOnlyDictionary<string, string> Data);

/// <summary>
/// Brings messages to this device while the game runs. Nobody sends any from far away here; other lines of the game can
/// hand theirs over. Another service takes the place of this class and of nothing else.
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
