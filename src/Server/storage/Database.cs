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
        var written = new List<Change>();
        try
        {
            using var transaction = _writer.BeginTransaction();
            while (written.Count < MostChangesInOneCommit && _waiting.Reader.TryRead(out var change))
                if (TryWork(change)) written.Add(change);
            transaction.Commit();
        }
        catch (SqliteException failure)
        {
            // Disk full or file gone: nobody may believe that the change was kept.
            foreach (var change in written) change.Done.SetException(failure);
            return;
        }
        foreach (var change in written) change.Done.SetResult();
    }

    bool TryWork(Change change)
    {
        _writer.Execute("SAVEPOINT one");
        try
        {
            change.Work(_writer);
            _writer.Execute("RELEASE one");
            return true;
        }
        // Whatever went wrong belongs to the one who asked, not to the others in this commit.
        catch (Exception failure)
        {
            _writer.Execute("ROLLBACK TO one");
            _writer.Execute("RELEASE one");
            change.Done.SetException(failure);
            return false;
        }
    }

    public async ValueTask DisposeAsync()
    {
        _waiting.Writer.TryComplete();
        await _writing;
        _writer.Dispose();
        SqliteConnection.ClearAllPools();
    }
}
