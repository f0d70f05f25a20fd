namespace Game;

/// <summary>
/// Which reports of the tribe map are still unread. The server knows that of the player's own; those of the tribe are shared,
/// so each device remembers which of them it has shown.
/// </summary>
public static class FieldInboxReddotController
{
    const string FilePath = "FieldInboxReadIds.json", Known = "FieldInboxReadIds", Announced = "SyncFieldInboxCount";

    sealed class StringListWrapper
    {
        public List<string>? List { get; set; }
    }

    static List<string> ReadIds
    {
        get
        {
            if (Session.ReadData<List<string>>(Known) is { } known) return known;
            var loaded = LoadReadIds();
            Session.WriteData(Known, loaded);
            return loaded;
        }
    }

    /// <summary>Reports of which the game has heard since they were last fetched.</summary>
    public static int SyncFieldInboxCount
    {
        get => Session.ReadData<int>(Announced);
        set => Session.WriteData(Announced, value);
    }

    /// <summary>Something has happened on the tribe map. A list that was on its way may tell of it already.</summary>
    public static void Hear(string? id)
    {
        if (Me.FieldInboxMessages.Exists(known => known.InboxId == id)) return;
        if (FieldInbox_Popup.IsOpen) Api.GetFieldInboxData();
        else if (Services.Game.PlayType == Define.PlayType.Tribe) UI.GetSceneUI<UI_GameScene_Tribe>().CheckFieldInboxReddot(1, isReset: false);
        else SyncFieldInboxCount++;
    }

    static List<string> LoadReadIds() => Device.Files.Read(FilePath, text => Json.Read<StringListWrapper>(text) is { } known ? known.List ?? [] : null) ?? [];

    static void SaveReadIds() => Device.Files.Write(FilePath,
        Newtonsoft.Json.JsonConvert.SerializeObject(new StringListWrapper { List = ReadIds }, Newtonsoft.Json.Formatting.Indented));

    public static bool IsMailRead(string? mailId) => mailId != null && ReadIds.Contains(mailId);

    public static void MarkMailAsRead(string? mailId) => MarkMailsAsRead([mailId]);

    public static void MarkMailsAsRead(IEnumerable<string?> mailIds)
    {
        List<string> unread = [.. mailIds.OfType<string>().Except(ReadIds)];
        if (unread.Count == 0) return;
        ReadIds.AddRange(unread);
        SaveReadIds();
    }

    public static void RemoveMailAsRead(string mailId)
    {
        if (ReadIds.Remove(mailId)) SaveReadIds();
    }

    public static int GetReadCount(IEnumerable<FieldInboxMessage> messages) => messages.Count(message => IsMailRead(message.InboxId));

    public static bool IsUnread(FieldInboxMessage message) => !message.IsOver() && (message.IsOfTribe() ? !IsMailRead(message.InboxId) : !message.IsRead);

    public static int GetTotalReddotCount() => Me.FieldInboxMessages.Count(IsUnread) + SyncFieldInboxCount;

    /// <summary>What one of the tribe's leaders has read is read for all of them.</summary>
    public static void MarkAllMailsAsReadWithPermission()
    {
        if (Services.Tribe.Data?.IsMasterOrSubMaster() == true)
            MarkMailsAsRead(Me.FieldInboxMessages.Where(message => message.IsOfTribe() && message.IsRead).Select(message => message.InboxId));
    }
}
