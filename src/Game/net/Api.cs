namespace Game;

/// <summary>
/// Everything that the game asks of its server, one operation for each path. The reply is in the player's record before
/// the caller hears of it.
/// </summary>
public static partial class Api
{
    static NetworkRequest Send(string path, params ReadOnlySpan<(string Key, object? Value)> body) =>
        NetworkManager.Request(path, Filled(new UserRequest(), body));

    static NetworkRequest SendForTribe(string path, string? tribeId, params ReadOnlySpan<(string Key, object? Value)> body) =>
        NetworkManager.Request(path, Filled(new TribeRequest { TribeId = tribeId }, body));

    /// <summary>The player may go on playing for a moment.</summary>
    static NetworkRequest SendBehindOpenScreen(string path, params ReadOnlySpan<(string Key, object? Value)> body) =>
        NetworkManager.Request(path, Filled(new UserRequest(), body), ignoreTouchGuard: true);

    static Request Filled(Request request, ReadOnlySpan<(string Key, object? Value)> body)
    {
        foreach (var (key, value) in body) request.Body.Add(key, value);
        return request;
    }
}
