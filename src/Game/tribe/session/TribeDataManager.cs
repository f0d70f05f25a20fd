using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>Who is on the field: told with its picture, and asked for when somebody new comes.</summary>
public static class TribeDataManager
{
    /// <summary>By user id.</summary>
    public static Dictionary<string, Player?> Players { get; set; } = [];

    /// <summary>By tribe id.</summary>
    public static Dictionary<string, TribeInfo?> Tribes { get; set; } = [];

    public static Task<Player?> GetPlayerAsync(string userId) => Know(Players, userId, hub => hub.GetPlayerAsync(userId));

    /// <summary>Null without a tribe.</summary>
    public static async Task<TribeInfo?> GetTribeInfoAsync(string? tribeId) =>
        string.IsNullOrEmpty(tribeId) ? null : await Know(Tribes, tribeId, hub => hub.GetTribeInfoAsync(tribeId));

    /// <summary>Points change all the time, so they are always asked for.</summary>
    public static Task<EventUserUnion?> GetEventUserAsync(string userId) => Ask(hub => hub.GetEventUserAsync(userId));

    static async Task<T?> Know<T>(Dictionary<string, T?> known, string id, Func<ITribeGameHubSender, Task<T?>> ask) where T : class
    {
        if (known.TryGetValue(id, out var found)) return found;
        var answer = await Ask(ask);
        // Somebody may have asked the same meanwhile.
        if (answer != null) known.TryAdd(id, answer);
        return answer;
    }

    /// <summary>Null also when the line ends. With the next one everybody's name comes anew.</summary>
    static async Task<T?> Ask<T>(Func<ITribeGameHubSender, Task<T?>> ask) where T : class
    {
        try
        {
            return Services.Tribe.Handler.Sender is { } hub ? await ask(hub) : null;
        }
        catch (Exception failure) when (failure is IOException or TimeoutException or HubException or Grpc.Core.RpcException or InvalidOperationException)
        {
            Log.Warning("Nobody says who that is: " + failure.Message);
            return null;
        }
    }
}
