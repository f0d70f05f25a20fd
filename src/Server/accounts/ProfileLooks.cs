namespace Server;

/// <summary>How rare the looks of profiles are. The list is the game's own.</summary>
public static class ProfileLooks
{
    sealed record Entry(int Id, Define.CollectionTierType Tier);

    static Dictionary<int, Define.CollectionTierType> _tiers = [];

    public static void Read(string list) => _tiers = Json.Read<List<Entry>>(list)!.ToDictionary(entry => entry.Id, entry => entry.Tier);

    /// <summary>Null when there is no such look.</summary>
    public static Define.CollectionTierType? TierOf(int id) => _tiers.TryGetValue(id, out var tier) ? tier : null;
}
