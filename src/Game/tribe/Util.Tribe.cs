namespace Game;

public static partial class Util
{
    /// <summary>Whether the player has read what the tribe's leaders say. Without an announcement there is nothing to read.</summary>
    public static bool IsCheckedTribeAnnouncement() =>
        Services.Tribe.Data?.Notice is null or "" || Services.Tribe.Data.Notice == Settings.TribeAnnouncement;

    /// <summary>The tribe map and the push service tell of the same reports. Whoever comes second is passed over.</summary>
    public static bool IsProcessedFieldInbox(string fieldInboxId)
    {
        var known = Session.ReadData<HashSet<string>>("SessionFieldInboxIds") ?? [];
        Session.WriteData("SessionFieldInboxIds", known);
        if (known.Add(fieldInboxId)) return false;
        Log.Warning($"[PushManager] Duplicate inbox ID received: {fieldInboxId}");
        return true;
    }
}
