namespace Game;

public static partial class Util
{
    /// <summary>Whether the player has read what the tribe's leaders say. Without an announcement there is nothing to read.</summary>
    public static bool IsCheckedTribeAnnouncement() =>
        Services.Tribe.Data?.Notice is null or "" || Services.Tribe.Data.Notice == Settings.TribeAnnouncement;
}
