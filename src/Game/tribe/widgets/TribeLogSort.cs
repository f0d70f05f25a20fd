namespace Game;

/// <summary>Chooses between the log of the whole server and that of the own tribe.</summary>
public class TribeLogSort : Component
{
    static readonly Dictionary<TribeDefine.TribeLogType, string> Names = new()
    {
        [TribeDefine.TribeLogType.TribeServerLog] = "Tribe Server Log",
        [TribeDefine.TribeLogType.MyTribeLog] = "My Tribe Log",
    };

    public static Action<TribeDefine.TribeLogType>? OnLogTypeChanged { get; set; }

    static TribeDefine.TribeLogType Chosen => (TribeDefine.TribeLogType)Settings.TribeLogType;

    SceneObject _channelList = null!;
    Label _logBtnText = null!;

    /// <summary>Catches taps beside the open list.</summary>
    Button _exitBGBtn = null!;

    protected override void OnCreate()
    {
        (_channelList, _logBtnText, _exitBGBtn) = (Object.Child(1)!, Object.Child(0)!.GetInChildren<Label>()!, Get<Button>()!);
        Object.Child(0)!.Get<Button>()!.AddButtonEvent(() => Open(true));
        _exitBGBtn.AddButtonEvent(() => Open(false));
        foreach (var (i, type) in Names.Keys.Index()) _channelList.Child(i)!.Get<Button>()!.AddButtonEvent(() => OnSort(type));
        RefreshUI();
    }

    void RefreshUI()
    {
        if (Names.TryGetValue(Chosen, out var name)) _logBtnText.Text = name;
        Open(false);
    }

    void Open(bool isOpen) => _channelList.Active = Get<Image>()!.Enabled = _exitBGBtn.Interactable = isOpen;

    void OnSort(TribeDefine.TribeLogType type)
    {
        var isNew = type != Chosen;
        Settings.TribeLogType = (int)type;
        RefreshUI();
        if (!isNew) return;
        Prefs.Save();
        OnLogTypeChanged?.Invoke(type);
    }
}
