namespace Server;

/// <summary>Whoever asks the server for something, where its room and its time are shared out.</summary>
/// <param name="Identity">Empty for strangers.</param>
/// <param name="Days">On which the player was here. No program hurries them.</param>
public sealed record Sender(string Identity, int Days)
{
    public const string Beginners = "";

    public static Sender Stranger { get; } = new("", 0);

    /// <summary>Strangers and those of the first day count as one, since anybody can be a thousand of them.</summary>
    public string Group => Days < 2 ? Beginners : Identity;

    /// <summary>A stranger as long as there is no player.</summary>
    public static Sender Of(Database database, string identity) => database.Read(sql => sql.First(
        "SELECT iif(json_valid(document), document ->> '$.Record.LoginDays', 0) FROM player WHERE identity = $1",
        row => new Sender(identity, row.IsDBNull(0) ? 0 : row.GetInt32(0)), identity)) ?? Stranger;
}
