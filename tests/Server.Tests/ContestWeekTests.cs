namespace Server.Tests;

[Collection(nameof(TimeManager))]
public class ContestWeekTests
{
    static readonly DateTimeOffset _monday = new(2026, 12, 28, 0, 0, 0, TimeSpan.Zero);

    static readonly int _id = ContestWeek.IdOf(_monday);

    static ContestWeek At(Desk desk, double days) => ContestWeek.Of(desk, _id, _monday.AddDays(days));

    /// <summary>Nobody needs to look on: the week goes its way, and ends in the same way however often one looks.</summary>
    [Fact]
    public void Each_day_the_better_ones_go_on()
    {
        DataRepository.Use(new());
        var desk = new Desk();
        int[] left = [.. Enumerable.Range(1, 6).Select(day => At(desk, day).Entries.Count(entry => entry.Round >= Math.Min(day, 5)))];
        Assert.Equal([40, 20, 15, 10, 5, 5], left);
        var late = new Desk();
        late.Add("", desk.Find<World>("")!);
        Assert.Equal(At(desk, 6).Best.Select(entry => entry.UserId), At(late, 20).Best.Select(entry => entry.UserId));
        Assert.Equal([1, 2, 3, 4, 5], At(desk, 6).Best.Select(entry => entry.Rank));
        // Those who dress up come further.
        Assert.True(At(desk, 6).Best.Average(entry => entry.Skin.GetMutationScore()) > At(desk, 6).Entries.Average(entry => entry.Skin.GetMutationScore()));
        Assert.All(At(desk, 6).Entries, entry => Assert.All(ContestUtil.Check(entry.Skin, ContestWeek.BannedIn(_id)), Assert.True));
    }
}
