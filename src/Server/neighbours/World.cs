namespace Server;

/// <summary>What sets this server's world apart from any other: its neighbours follow from it.</summary>
public class World
{
    /// <summary>So many of the first players have company of their own age.</summary>
    public const int MostNewcomers = 5;

    public int Seed { get; set; }
    public DateTimeOffset Begun { get; set; }

    /// <summary>When the first players came.</summary>
    public List<DateTimeOffset> Newcomers { get; set; } = [];

    public static World Of(Desk desk)
    {
        if (desk.Find<World>("") is { } known)
        {
            // Or nobody would have begun to play yet.
            if (known.Begun > TimeManager.CurrentTime) Times.BringBack(known, known.Begun, TimeManager.CurrentTime);
            return known;
        }
        var world = new World { Seed = Random.Shared.Next(), Begun = TimeManager.CurrentTime };
        foreach (var player in desk.Everybody().OrderBy(player => player.Since)) world.Welcome(player.Since);
        desk.Add("", world);
        return world;
    }

    public void Welcome(DateTimeOffset came)
    {
        if (Newcomers.Count < MostNewcomers) Newcomers.Add(came);
    }
}
