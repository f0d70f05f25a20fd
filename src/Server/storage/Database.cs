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
    readonly SqliteConnection _writer;
    readonly Channel<Change> _waiting = Channel.CreateUnbounded<Change>(new() { SingleReader = true });
    readonly Task _writing;

    public Database(string file)
    {
        _source = new SqliteConnectionStringBuilder { DataSource = file, ForeignKeys = true }.ToString();
        _writer = Open();
        _writer.Execute("PRAGMA journal_mode = WAL");
        // An acknowledged change survives a power cut, not only a killed process.
        _writer.Execute("PRAGMA synchronous = FULL");
        Migrations.Apply(_writer);
        _writing = Task.Run(WriteAll);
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
            foreach (var change in changes) Work(change);
            transaction.Commit();
            foreach (var change in changes) change.Done.TrySetResult();
        }
        // Disk full or file gone: nobody may believe that the change was kept. SQLite may have ended the transaction itself.
        catch (Exception failure) when (failure is SqliteException or InvalidOperationException)
        {
            foreach (var change in changes) change.Done.TrySetException(failure);
        }
    }

    void Work(Change change)
    {
        _writer.Execute("SAVEPOINT one");
        try
        {
            change.Work(_writer);
        }
        // Whatever went wrong belongs to the one who asked, not to the others in this commit.
        catch (Exception failure)
        {
            change.Done.SetException(failure);
            _writer.Execute("ROLLBACK TO one");
        }
        _writer.Execute("RELEASE one");
    }

    public async ValueTask DisposeAsync()
    {
        _waiting.Writer.TryComplete();
        await _writing;
        _writer.Dispose();
        SqliteConnection.ClearAllPools();
    }
}
