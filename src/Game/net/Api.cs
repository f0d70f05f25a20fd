namespace Game;

/// <summary>
/// Everything that the game asks of its server, one operation for each path. The reply is in the player's record before
/// the caller hears of it.
/// </summary>
public static partial class Api
{
    static NetworkRequest Send(string path, params ReadOnlySpan<(string Key, object? Value)> body) =>
        NetworkManager.Request(path, Filled(new UserRequest(), body));

    /// <summary>
    /// For what must neither come nor be shown twice: while the same claim waits or is under way, a hasty finger asks nobody
    /// and hears nothing.
    /// </summary>
    static NetworkRequest Claim(string path, params ReadOnlySpan<(string Key, object? Value)> body)
    {
        var request = Filled(new UserRequest(), body);
        return NetworkManager.IsAsked(path, request) ? new NetworkRequest(path, request) : NetworkManager.Request(path, request);
    }

    static NetworkRequest SendForTribe(string path, string? tribeId, params ReadOnlySpan<(string Key, object? Value)> body) =>
        NetworkManager.Request(path, Filled(new TribeRequest { TribeId = tribeId }, body));

    /// <summary>For members only. Whoever was sent away meanwhile hears that, whatever it was about.</summary>
    static NetworkRequest SendAsMember(string path, params ReadOnlySpan<(string Key, object? Value)> body) =>
        SendForTribe(path, Me.TribeId, body).OnSuppress(IsNoMember);

    /// <summary>For the tribe's leaders. Whoever is refused may be none any more.</summary>
    static NetworkRequest SendAsLeader(string path, params ReadOnlySpan<(string Key, object? Value)> body) =>
        SendAsMember(path, body).OnError((_, _) => Services.Tribe.SyncTribeData(forceSync: true));

    static bool IsNoMember(int code) => code == (int)NetworkErrorCode.TribeNotFound && Services.Tribe.LoseTribe();

    /// <summary>The player may go on playing for a moment.</summary>
    static NetworkRequest SendBehindOpenScreen(string path, params ReadOnlySpan<(string Key, object? Value)> body) =>
        NetworkManager.Request(path, Filled(new UserRequest(), body), ignoreTouchGuard: true);

    static Request Filled(Request request, ReadOnlySpan<(string Key, object? Value)> body)
    {
        foreach (var (key, value) in body) request.Body.Add(key, value);
        return request;
    }
}
