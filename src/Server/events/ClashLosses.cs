namespace Server;

/// <summary>What others have won from a player in one clash.</summary>
public class ClashLosses
{
    public int EventId { get; set; }

    /// <summary>Points by tribe, or by user where somebody has none.</summary>
    public Dictionary<string, int> Sides { get; set; } = [];

    /// <summary>Answers how many of the points there were left to win. Each side finds as many as the player's best creature has levels.</summary>
    public static int Add(PlayerDocument loser, Event clash, string side, int points)
    {
        if (loser.Notes.ClashLosses is not { } losses || losses.EventId != clash.Id) loser.Notes.ClashLosses = losses = new() { EventId = clash.Id };
        var before = losses.Sides.GetValueOrDefault(side);
        var won = Math.Clamp(loser.Player.Record.BestLevel - before, 0, points);
        losses.Sides[side] = before + won;
        return won;
    }
}
