namespace Server;

/// <summary>Whoever asks the server for something, where its room and its time are shared out.</summary>
/// <param name="Identity">Empty for strangers.</param>
/// <param name="Changes">How often something has changed for this player: that takes time to play.</param>
public sealed record Sender(string Identity, long Changes)
{
    /// <summary>Who has fewer has played for some minutes.</summary>
    const int BeginnersChanges = 50;

    public const string Beginners = "";

    public static Sender Stranger { get; } = new("", 0);

    /// <summary>Strangers and beginners count as one, since anybody can be a thousand of them.</summary>
    public string Group => Changes < BeginnersChanges ? Beginners : Identity;

    /// <summary>A stranger as long as there is no player.</summary>
    public static Sender Of(Database database, string identity) => database.Read(sql => sql.First(
        "SELECT version FROM player WHERE identity = $1", row => new Sender(identity, row.GetInt64(0)), identity)) ?? Stranger;
}
