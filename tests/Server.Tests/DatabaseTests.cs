namespace Server.Tests;

public class DatabaseTests
{
    /// <summary>On a full disk SQLite takes back the whole transaction, in the middle of somebody's change.</summary>
    [Fact]
    public async Task A_disk_that_fails_lets_nobody_wait_and_nobody_believe()
    {
        var folder = TemporaryFolder.Make();
        await using (var database = new Database(Path.Combine(folder, "game.db")))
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
    }

    /// <summary>From the tribe map, or from somebody in the tribe.</summary>
    [Fact]
    public async Task Mail_that_comes_without_a_reply_is_in_the_next_one()
    {
        await using var database = new Database(Path.Combine(TemporaryFolder.Make(), "game.db"));
        var archive = new Archive(database);
        Task<bool> Change(Action<Desk> change) => archive.Change(desk =>
        {
            change(desk);
            return true;
        });
        Task<bool> Ask() => archive.Change(desk =>
        {
            var envelope = new Envelope("ada", "1.0", "device", "identity", 0, null, new Body([]));
            return new Call(envelope, "identity", desk.Find("ada"), TimeManager.CurrentTime, desk).Finish().Contains(nameof(User.OtherRewardDatas));
        });

        await Change(desk => desk.Add(new PlayerDocument(new User { Id = "ada", UserName = "Ada" }, "identity")));
        Assert.False(await Ask());
        await Change(desk => Mail.Send(desk.Find("ada")!, [new Item(Define.ItemType.Bone, 5)]));
        Assert.True(await Ask());
        Assert.False(await Ask());
    }

    /// <summary>Something that several players share.</summary>
    sealed class Pot
    {
        public int Coins { get; set; }
    }

    /// <summary>Or it would look again, find the old state and be refused once more.</summary>
    [Fact]
    public async Task Whoever_is_refused_finds_what_the_others_in_the_commit_have_stored()
    {
        await using var database = new Database(Path.Combine(TemporaryFolder.Make(), "game.db"));
        using var allWait = new ManualResetEventSlim();
        var first = database.Write(_ => allWait.Wait());
        var stored = database.Write(sql => sql.Execute("CREATE TABLE pot (coins)"));
        var refused = database.Write(_ => throw new ChangedMeanwhile());
        var slow = database.Write(_ => Thread.Sleep(200));
        allWait.Set();
        await Assert.ThrowsAsync<ChangedMeanwhile>(() => refused);
        Assert.Equal("pot", database.Read(sql => sql.First("SELECT name FROM sqlite_master WHERE name = 'pot'", row => row.GetString(0))));
        await Task.WhenAll(first, stored, slow);
    }

    /// <summary>The tribe map works alone at each tick, and has no time to wait until nobody wants anything.</summary>
    [Fact]
    public async Task Whoever_works_alone_waits_only_for_those_who_have_begun()
    {
        var gate = new Gate();
        TaskCompletionSource<int>[] begun = [new(), new()];
        List<string> order = [];
        Task<int> Note(string who)
        {
            order.Add(who);
            return Task.FromResult(0);
        }
        List<Task> all = [.. begun.Select(work => gate.Together(() => work.Task)), gate.Alone(() => Note("alone")), gate.Together(() => Note("later"))];
        foreach (var work in begun)
        {
            Assert.Empty(order);
            work.SetResult(0);
        }
        await Task.WhenAll(all).WaitAsync(TimeSpan.FromSeconds(10));
        Assert.Equal(["alone", "later"], order);
    }

    [Fact]
    public async Task Whatever_several_change_at_once_counts_for_each_and_is_stored_together()
    {
        var folder = TemporaryFolder.Make();
        await using (var database = new Database(Path.Combine(folder, "game.db")))
        {
            var archive = new Archive(database);
            await archive.Change(desk =>
            {
                desk.Add("pot", new Pot());
                desk.Add(new PlayerDocument(new User { Id = "ada", UserName = "Ada" }, "identity"));
                return true;
            });

            // Some break off in the middle, and some work alone.
            async Task<int> Pay(int number)
            {
                var runs = 0;
                int Work(Desk desk)
                {
                    runs++;
                    desk.Find<Pot>("pot")!.Coins++;
                    desk.Find("ada")!.Player.Record.ChangeName++;
                    return number % 5 == 0 ? throw new TimeoutException() : 1;
                }
                try
                {
                    if (number % 7 != 0) return await archive.Change(Work);
                    await archive.ChangeAlone(Work);
                    return runs;
                }
                catch (TimeoutException)
                {
                    return 0;
                }
            }
            var paid = await Task.WhenAll(Enumerable.Range(0, 140).Select(number => Task.Run(() => Pay(number)))).WaitAsync(TimeSpan.FromSeconds(60));

            var after = new Desk(archive);
            Assert.Equal((112, 112, 112), (paid.Sum(), Assert.Single(after.All<Pot>()).Coins, after.Find("ada")!.Player.Record.ChangeName));
            await archive.Change(desk =>
            {
                desk.Remove<Pot>("pot");
                return true;
            });
            Assert.Empty(new Desk(archive).All<Pot>());
        }
    }
}
