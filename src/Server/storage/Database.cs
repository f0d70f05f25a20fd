using System.Threading.Channels;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// The one file that holds everything. Anybody may read at any time; changes pass through one writer, and those that
/// wait together share one commit, so that a hundred players need not wait for a hundred disk flushes.
/// </summary>
public sealed class Database : IAsyncDisposable
{
    const int MostChangesInOneCommit = 200;

    sealed record Change(Action<SqliteConnection> Work, TaskCompletionSource Done);

    readonly string _source;
    readonly SafeCopy _copy;
    readonly SqliteConnection _writer;
    readonly Channel<Change> _waiting = Channel.CreateUnbounded<Change>(new() { SingleReader = true });
    readonly Task _writing;

    public Database(string file)
    {
        _copy = new SafeCopy(file);
        if (_copy.Heal() is { } from) Restored = (from, TimeManager.CurrentTime);
        _source = new SqliteConnectionStringBuilder { DataSource = file, ForeignKeys = true }.ToString();
        _writer = Open();
        _writer.Execute("PRAGMA journal_mode = WAL");
        // An acknowledged change survives a power cut, not only a killed process.
        _writer.Execute("PRAGMA synchronous = FULL");
        // Who leaves, leaves no words behind in the free pages.
        _writer.Execute("PRAGMA secure_delete = ON");
        Migrations.Apply(_writer, _copy);
        _copy.Mend(_writer);
        _writing = Task.Run(WriteAll);
    }

    /// <summary>From when the data is, and since when, if a copy had to take the place of a damaged file.</summary>
    public (DateTimeOffset From, DateTimeOffset At)? Restored { get; }

    /// <summary>Where single rows can be looked up when theirs is damaged.</summary>
    public SafeCopy SafeCopy => _copy;

    /// <summary>Makes a new copy beside the file, while everything goes on.</summary>
    public void Copy()
    {
        using var connection = Open();
        _copy.Make(connection);
    }

    /// <summary>What was deleted is gone from the journal and the copies too.</summary>
    public void Forget()
    {
        using var connection = Open();
        // Somebody may be reading just now.
        connection.Execute("PRAGMA busy_timeout = 2000");
        connection.Execute("PRAGMA wal_checkpoint(TRUNCATE)");
        _copy.Make(connection);
        _copy.DropBroken();
    }

    SqliteConnection Open()
    {
        var connection = new SqliteConnection(_source);
        connection.Open();
        return connection;
    }

    public T Read<T>(Func<SqliteConnection, T> work)
    {
        using var connection = Open();
        return work(connection);
    }

    /// <summary>Completes when the change is on disk. When the work throws, nothing of it stays.</summary>
    public Task Write(Action<SqliteConnection> work)
    {
        var change = new Change(work, new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously));
        if (!_waiting.Writer.TryWrite(change)) throw new ObjectDisposedException(nameof(Database));
        return change.Done.Task;
    }

    async Task WriteAll()
    {
        while (await _waiting.Reader.WaitToReadAsync()) CommitWaiting();
    }

    void CommitWaiting()
    {
        var changes = new List<Change>();
        while (changes.Count < MostChangesInOneCommit && _waiting.Reader.TryRead(out var change)) changes.Add(change);
        try
        {
            using var transaction = _writer.BeginTransaction();
            var failures = changes.ConvertAll(Work);
            transaction.Commit();
            // Only now: who looks again at once must find what the others have stored.
            foreach (var (change, failure) in changes.Zip(failures))
                if (failure is null) change.Done.SetResult();
                else change.Done.SetException(failure);
        }
        // Disk full or file gone: nobody may believe that the change was kept. SQLite may have ended the transaction itself.
        catch (Exception failure) when (failure is SqliteException or InvalidOperationException)
        {
            foreach (var change in changes) change.Done.TrySetException(failure);
        }
    }

    /// <summary>Whatever goes wrong belongs to the one who asked, not to the others in this commit.</summary>
    Exception? Work(Change change)
    {
        _writer.Execute("SAVEPOINT one");
        Exception? failure = null;
        try
        {
            change.Work(_writer);
        }
        catch (Exception fault)
        {
            failure = fault;
            _writer.Execute("ROLLBACK TO one");
        }
        _writer.Execute("RELEASE one");
        return failure;
    }

    public async ValueTask DisposeAsync()
    {
        _waiting.Writer.TryComplete();
        await _writing;
        try
        {
            _copy.Make(_writer);
            _writer.Execute("PRAGMA wal_checkpoint(TRUNCATE)");
        }
        catch (SqliteException)
        {
            // The disk is full: the last good copy stays.
        }
        _writer.Dispose();
        SqliteConnection.ClearAllPools();
        _copy.Seal();
    }
}
