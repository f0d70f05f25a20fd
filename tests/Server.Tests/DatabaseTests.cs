namespace Server.Tests;

public class DatabaseTests
{
    /// <summary>On a full disk SQLite takes back the whole transaction, in the middle of somebody's change.</summary>
    [Fact]
    public async Task A_disk_that_fails_lets_nobody_wait_and_nobody_believe()
    {
        var folder = Directory.CreateTempSubdirectory("zorvik-");
        await using (var database = new Database(Path.Combine(folder.FullName, "game.db")))
        {
            Task Put(string name) => database.Write(sql => sql.Execute("INSERT INTO setting VALUES ($1, '')", name));

            // While the first change holds the writer up, the others gather for one commit.
            using var isBusy = new ManualResetEventSlim();
            using var goOn = new ManualResetEventSlim();
            var first = database.Write(_ => { isBusy.Set(); goOn.Wait(); });
            isBusy.Wait();
            var together = new[] { Put("before"), database.Write(sql => sql.Execute("ROLLBACK; SELECT broken")), Put("after") };
            goOn.Set();

            await Task.WhenAny(Task.WhenAll(together), Task.Delay(TimeSpan.FromSeconds(10)));
            Assert.All(together, change => Assert.True(change.IsFaulted));
            await first;
            await Put("later").WaitAsync(TimeSpan.FromSeconds(10));
            Assert.Equal("later", database.Read(sql => sql.First("SELECT group_concat(name) FROM setting", row => row.GetString(0))));
        }
        folder.Delete(recursive: true);
    }
}
