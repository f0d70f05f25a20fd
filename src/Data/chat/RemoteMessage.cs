namespace Game;

/// <summary>Word for one player, wherever in the game they are.</summary>
public record RemoteMessage(string Id, IReadOnlyDictionary<string, string> Data);
