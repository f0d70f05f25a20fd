namespace Server;

/// <summary>
/// Puts right what earlier versions wrote into players' records, as a list of steps. Each player remembers how many were made.
/// Never change a step, add one. When notes are lost all are made again, so a step that finds nothing to mend changes nothing.
/// Only one that throws may be put right: of those for whom it did so, nothing was mended and no step counted as made.
/// </summary>
public static class PlayerRepairs
{
    static readonly Action<PlayerDocument>[] _steps =
    [
        // Quest passes once ended at any hour, and then their page was shut until midnight.
        document =>
        {
            if (document.Player.Quests.LevelPass is { ExpireAt: { } end } pass && end != Calendar.DayOf(end)) pass.ExpireAt = Calendar.DayOf(end).AddDays(1);
        },
        // Bosses were once beaten without their pass taking notice.
        document => LevelPasses.Follow(document.Player),
        // Purchases did not say whether they were the first of their kind, and once another one is opened nobody can tell.
        document => Purchases.NoteFirst(document.Player),
    ];

    public static int Count => _steps.Length;

    public static void Make(PlayerDocument document)
    {
        foreach (var step in _steps.Skip(document.Notes.Repairs)) step(document);
        document.Notes.Repairs = Count;
    }
}
