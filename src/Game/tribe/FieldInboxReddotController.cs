namespace Game;

/// <summary>Which reports of the tribe map are still unread.</summary>
public static class FieldInboxReddotController
{
    public static int GetTotalReddotCount() => Me.FieldInboxMessages.Count(report => !report.IsRead);

    // Nobody shares what was read with the tribe yet.
    public static void MarkAllMailsAsReadWithPermission() { }
}
