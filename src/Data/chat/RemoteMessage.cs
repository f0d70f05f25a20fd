namespace Game;

/// <summary>Word for one player, wherever in the game they are.</summary>
public record RemoteMessage(string Id, IReadOnlyDictionary<string, string> Data)
{
    /// <summary>The type that says: ask for your tribe again.</summary>
    public const string Tribe = "Tribe";
}
