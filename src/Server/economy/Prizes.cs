namespace Server;

/// <summary>What the player has had for something that is over.</summary>
public class PaidPrize
{
    public string For { get; set; } = "";
    public List<Item> Items { get; set; } = [];
}

/// <summary>
/// Prizes for places in events and seasons, each paid once. When the clock was ahead for a while, those of a place in between have come
/// already, and the end brings what they lack.
/// </summary>
public static class Prizes
{
    const int Remembered = 50;

    /// <summary>False when all of it has come before.</summary>
    public static bool Pay(PlayerDocument document, string forWhat, IReadOnlyCollection<Item> won, string from)
    {
        var paid = document.Notes.PaidPrizes;
        if (paid.Find(prize => prize.For == forWhat) is not { } early)
        {
            paid.Add(early = new() { For = forWhat });
            if (paid.Count > Remembered) paid.RemoveAt(0);
        }
        else if ((won = Without(won, early.Items)).Count == 0) return false;
        early.Items.AddRange(won);
        Mail.Send(document, won, from);
        return true;
    }

    static List<Item> Without(IEnumerable<Item> won, List<Item> had) =>
    [
        .. won.Select(item =>
        {
            var rest = item.DeepCopy();
            rest.Amount = Math.Max(1, item.Amount) - had.Where(item.IsLike).Sum(before => Math.Max(1, before.Amount));
            return rest;
        }).Where(rest => rest.Amount > 0),
    ];
}
