namespace Server;

/// <summary>Whoever asks the server for something, where its room and its time are shared out.</summary>
/// <param name="Identity">Empty for strangers.</param>
/// <param name="Crowd">
/// All who came to the game on the same day. Anybody can be thousands of players, but they come together: a program that makes some each day,
/// to be like others, needs months.
/// </param>
public sealed record Sender(string Identity, string Crowd)
{
    public static Sender Stranger { get; } = new("", "strangers");

    /// <summary>A stranger as long as there is no player.</summary>
    public static Sender Of(Database database, string identity) => database.Read(sql => sql.First(
        "SELECT iif(json_valid(document), substr(document ->> '$.CreatedDate', 1, 10), '') FROM player WHERE identity = $1",
        row => new Sender(identity, row.TextOrNull(0) ?? ""), identity)) ?? Stranger;
}
