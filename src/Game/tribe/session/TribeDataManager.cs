using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>Who is on the field: told with its picture, and asked for when somebody new comes.</summary>
public static class TribeDataManager
{
    /// <summary>By user id.</summary>
    public static Dictionary<string, Player?> Players { get; set; } = [];

    /// <summary>By tribe id.</summary>
    public static Dictionary<string, TribeInfo?> Tribes { get; set; } = [];

    static ITribeGameHubSender Hub => Services.Tribe.Handler.Sender ?? throw new InvalidOperationException("There is no battle server to ask.");

    public static Task<Player?> GetPlayerAsync(string userId) => Know(Players, userId, id => Hub.GetPlayerAsync(id));

    /// <summary>Null without a tribe.</summary>
    public static async Task<TribeInfo?> GetTribeInfoAsync(string? tribeId) =>
        string.IsNullOrEmpty(tribeId) ? null : await Know(Tribes, tribeId, id => Hub.GetTribeInfoAsync(id));

    /// <summary>Points change all the time, so they are always asked for.</summary>
    public static Task<EventUserUnion?> GetEventUserAsync(string userId) => Hub.GetEventUserAsync(userId);

    static async Task<T?> Know<T>(Dictionary<string, T?> known, string id, Func<string, Task<T?>> ask) where T : class
    {
        if (known.TryGetValue(id, out var found)) return found;
        var answer = await ask(id);
        // Somebody may have asked the same meanwhile.
        known.TryAdd(id, answer);
        return answer;
    }
}
