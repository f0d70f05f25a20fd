namespace Server.Tests;

public class SeatsTests
{
    static readonly Dictionary<string, Sender> _owners = new()
    {
        ["stranger"] = Sender.Stranger, ["guest"] = new("guest", "today"), ["other guest"] = new("other guest", "today"),
        ["ada"] = new("ada", "monday"), ["ben"] = new("ben", "tuesday"), ["cyr"] = new("cyr", "tuesday"),
    };

    /// <summary>Thirty seats, of which ten are the share of a player. In a crowd each is somebody else.</summary>
    [Theory]
    [InlineData("9 ada, 9 ben, 12 stranger", "")]
    [InlineData("9 ada, 9 ben, 20 stranger", "8 stranger")]
    [InlineData("9 ada, 9 ben, 7 guest, 20 other guest", "5 guest, 10 other guest")]
    [InlineData("3 cyr, 9 ada, 20 ben, 1 stranger", "3 ben")] // more than a game needs
    [InlineData("30 stranger, 10 ada, 10 ben", "20 stranger")]
    [InlineData("9 ada, 3 ben, 30 of a crowd", "12 of a crowd")]
    [InlineData("30 of a crowd, 9 ada, 3 guest", "12 of a crowd")]
    [InlineData("20 of the first day, 30 stranger", "20 stranger")]
    public void Too_many_are_taken_from_whoever_has_more_than_a_share(string come, string lose)
    {
        var (seats, lost) = (new Seats(most: 30, each: 10), new List<string>());
        foreach (var (count, who) in come.Split(", ").Select(part => part.Split(' ', 2)).Select(part => (int.Parse(part[0]), part[1])))
            for (var i = 0; i < count; i++) seats.Take(_owners.GetValueOrDefault(who) ?? new($"{i}", who), () => lost.Add(who));
        Assert.Equal(lose, string.Join(", ", lost.GroupBy(who => who).Select(group => $"{group.Count()} {group.Key}")));
    }
}
