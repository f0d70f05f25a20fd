namespace Game;

/// <summary>Lists of what the player has read, closed or does not want to be asked again.</summary>
public partial class LocalDataManager
{
    /// <summary>Reads the whole list; writing adds one id to it.</summary>
    public string? CheckedAnnouncementIds
    {
        get => Text("CheckedAnnouncementIds");
        set => Append("CheckedAnnouncementIds", value ?? "");
    }

    public bool IsCheckedAnnouncement(int id) => Holds("CheckedAnnouncementIds", $"{id}");

    public bool IsCloseEventFace(EventType type, int id) => Holds("CloseEventFace", $"{(int)type}={id}");

    public void SetCloseEventFace(EventType type, int id) => Close("CloseEventFace", $"{(int)type}={id}");

    public bool IsCloseEventPopup(EventType type, string key) => Holds("CloseEventPopup", $"{(int)type}={key}");

    public void SetCloseEventPopup(EventType type, string key) => Close("CloseEventPopup", $"{(int)type}={key}");

    public string SelectQDontAskAnyMoreList { get => Text("SkipSelectQ_List") ?? ""; set => Set("SkipSelectQ_List", value); }

    /// <summary>Whether the player chose not to see this question again.</summary>
    public bool SelectQDontAskAnyMore(Define.ChooseType type) => Holds("SkipSelectQ_List", $"{(int)type}");

    public void SetSelectQDontAskAnyMore(Define.ChooseType type)
    {
        if (!SelectQDontAskAnyMore(type)) Append("SkipSelectQ_List", $"{(int)type}");
    }

    /// <summary>The collection book marks a look as new until the player has seen its page.</summary>
    public void AddNewCollection(CollectionType type, int id) => Append($"NewCollection_{(Define.CollectionType)type}", $"{id}");

    /// <summary>The player sees them now, so they are new no more.</summary>
    public List<int> TakeNewCollection(CollectionType type)
    {
        var list = $"NewCollection_{(Define.CollectionType)type}";
        if (Text(list) is not { Length: > 0 } known) return [];
        Set(list, "");
        return [.. known.Split(',').Where(entry => int.TryParse(entry, out _)).Select(int.Parse)];
    }

    bool Holds(string list, string entry) => (Text(list) ?? "").Split(',').Contains(entry);

    /// <summary>These lists begin with a comma.</summary>
    void Close(string list, string entry) => Set(list, $"{Text(list)},{entry}");

    void Append(string list, string entry) => Set(list, Text(list) is { Length: > 0 } known ? $"{known},{entry}" : entry);
}
