using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>The one door to all records, for the game's requests and for whoever else changes players or tribes.</summary>
public class Archive(Database database)
{
    /// <summary>Whoever is overtaken more often works alone.</summary>
    const int MostTries = 5;

    readonly Gate _gate = new();

    /// <summary>Hears of every commit, with the records that it was about.</summary>
    public event Action<Desk>? Stored;

    /// <summary>Hears of a player who has left for good.</summary>
    public event Action<string>? Left;

    public Players Players { get; } = new(database);
    public SharedRecords Shared { get; } = new(database);
    public Standings Standings { get; } = new();

    /// <summary>From when the player's state is, if it comes from a copy and the player has not been here since.</summary>
    public DateTimeOffset? RestoredFrom(PlayerDocument player) =>
        player.RestoredFrom ?? (database.Restored is var (from, at) && player.Notes.LastVisit < at && player.Version > 0 ? from : null);

    /// <summary>
    /// Works on fresh records, and again when somebody else stored one of them meanwhile, until everything could be stored in
    /// one commit. What is to be written besides belongs to the same commit.
    /// </summary>
    public async Task<T> Change<T>(Func<Desk, T> work, Action<SqliteConnection, T>? besides = null)
    {
        for (var tries = 0; tries < MostTries; tries++)
        {
            try
            {
                return await _gate.Together(() => Act(work, besides));
            }
            // Somebody else has just stored one of the records, taken an id or answered the same request.
            catch (Exception fault) when (fault is ChangedMeanwhile or SqliteException { IsTaken: true })
            {
                // Once more, with what stands there now.
            }
        }
        return await ChangeAlone(work, besides);
    }

    /// <summary>
    /// Nobody else changes anything meanwhile, so the work is done only once. For what keeps a state of its own beside the
    /// records and could not take a step back.
    /// </summary>
    public Task<T> ChangeAlone<T>(Func<Desk, T> work, Action<SqliteConnection, T>? besides = null) => _gate.Alone(() => Act(work, besides));

    public void Forget(string player) => Left?.Invoke(player);

    async Task<T> Act<T>(Func<Desk, T> work, Action<SqliteConnection, T>? besides)
    {
        var desk = new Desk(this);
        var result = work(desk);
        var (store, keep) = desk.Clear();
        await database.Write(sql =>
        {
            store(sql);
            besides?.Invoke(sql, result);
        });
        keep();
        Stored?.Invoke(desk);
        return result;
    }
}
