namespace Game;

/// <summary>Lists of what the player has read, closed or does not want to be asked again.</summary>
public partial class LocalDataManager
{
    /// <summary>Reads the whole list; writing adds one id to it.</summary>
    public string? CheckedAnnouncementIds
    {
        get => Text("CheckedAnnouncementIds");
        set => Set("CheckedAnnouncementIds", Text("CheckedAnnouncementIds") is { Length: > 0 } old ? $"{old},{value}" : value);
    }

    public bool IsCheckedAnnouncement(int id) =>
        (CheckedAnnouncementIds ?? "").Split(',').Any(part => int.TryParse(part, out var number) && number == id);

    public bool IsCloseEventFace(EventType type, int id) => Holds("CloseEventFace", type, $"{id}");

    public void SetCloseEventFace(EventType type, int id) => Append("CloseEventFace", type, $"{id}");

    public bool IsCloseEventPopup(EventType type, string key) => Holds("CloseEventPopup", type, key);

    public void SetCloseEventPopup(EventType type, string key) => Append("CloseEventPopup", type, key);

    bool Holds(string list, EventType type, string entry) => (Text(list) ?? "").Split(',').Contains($"{(int)type}={entry}");

    void Append(string list, EventType type, string entry) => Set(list, $"{Text(list)},{(int)type}={entry}");

    public string SelectQDontAskAnyMoreList { get => Text("SkipSelectQ_List") ?? ""; set => Set("SkipSelectQ_List", value); }

    /// <summary>Whether the player chose not to see this question again.</summary>
    public bool SelectQDontAskAnyMore(Define.ChooseType type) => SelectQDontAskAnyMoreList.Split(',').Contains($"{(int)type}");

    public void SetSelectQDontAskAnyMore(Define.ChooseType type)
    {
        if (SelectQDontAskAnyMore(type)) return;
        var old = SelectQDontAskAnyMoreList;
        SelectQDontAskAnyMoreList = old == "" ? $"{(int)type}" : $"{old},{(int)type}";
    }
}
