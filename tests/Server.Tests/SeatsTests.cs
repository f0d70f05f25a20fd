namespace Server.Tests;

public class SeatsTests
{
    static readonly Dictionary<string, Sender> _owners = new()
    {
        ["stranger"] = Sender.Stranger, ["guest"] = new("guest", 1), ["other guest"] = new("other guest", 1),
        ["young"] = new("young", 3), ["old"] = new("old", 30), ["older"] = new("older", 300),
    };

    /// <summary>Thirty seats: ten are the share of a player, five that of all strangers and guests. In a crowd each is somebody else, here on two days.</summary>
    [Theory]
    [InlineData("9 young, 9 old, 12 stranger", "")]
    [InlineData("9 young, 9 old, 20 stranger", "8 stranger")]
    [InlineData("9 young, 9 old, 7 guest, 20 other guest", "7 guest, 8 other guest")] // the last one gets in
    [InlineData("9 young, 20 old, 4 stranger", "3 old")] // more than a game needs
    [InlineData("30 stranger, 10 old, 10 young", "20 stranger")]
    [InlineData("3 old, 3 young, 30 of a crowd", "6 of a crowd")]
    [InlineData("3 old, 30 of a crowd, 3 guest", "6 of a crowd")]
    [InlineData("10 older, 10 young, 10 old, 4 guest", "4 young")] // among equals whoever was here least
    public void Too_many_are_taken_from_whoever_has_more_than_a_share(string come, string lose)
    {
        var (seats, lost) = (new Seats(most: 30, each: 10, beginners: 5), new List<string>());
        foreach (var (count, who) in come.Split(", ").Select(part => part.Split(' ', 2)).Select(part => (int.Parse(part[0]), part[1])))
            for (var i = 0; i < count; i++) seats.Take(_owners.GetValueOrDefault(who) ?? new($"{i}", 2), () => lost.Add(who));
        Assert.Equal(lose, string.Join(", ", lost.GroupBy(who => who).Select(group => $"{group.Count()} {group.Key}")));
    }
}
