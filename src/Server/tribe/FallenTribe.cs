namespace Server;

/// <summary>A tribe that was given up shortly before the end of a season, for those who have earned its place.</summary>
public class FallenTribe
{
    public Tribe Tribe { get; set; } = new();

    public static void Remember(Desk desk, Tribe tribe, DateTimeOffset now)
    {
        if (tribe.Veterans.ContainsValue(TribeSeasons.At(now))) desk.Add(tribe.Data.Id, new FallenTribe { Tribe = tribe });
    }

    /// <summary>Those of seasons before this one are forgotten, and those whose members have left the game.</summary>
    public static List<Tribe> Of(Desk desk, int season)
    {
        var all = desk.See<FallenTribe>().Select(fallen => fallen.Tribe).ToLookup(tribe => tribe.Veterans.Values.Any(last => last >= season));
        foreach (var old in all[false]) desk.Remove<FallenTribe>(old.Data.Id);
        return [.. all[true]];
    }
}
