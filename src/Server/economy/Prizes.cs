namespace Server;

/// <summary>
/// Prizes for places in events, contests and seasons, each once. Where a clock was ahead for a while, one has come too early, and the place
/// at the true end brings its own.
/// </summary>
public static class Prizes
{
    const int Remembered = 50;

    /// <summary>False when the same one has come before.</summary>
    public static bool Pay(PlayerDocument document, string forWhat, IReadOnlyCollection<Item> won, string from)
    {
        var (paid, prize) = (document.Notes.Prizes, $"{forWhat}: {string.Join(", ", won.Select(item => $"{item.Amount} {item.Type}"))}");
        if (paid.Contains(prize)) return false;
        paid.Add(prize);
        if (paid.Count > Remembered) paid.RemoveAt(0);
        Mail.Send(document, won, from);
        return true;
    }
}
