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

    SceneObject Head => Object.Child(0)!;

    SceneObject List => Object.Child(1)!;

    protected override void OnCreate()
    {
        Head.Get<Button>()!.AddButtonEvent(() => Open(true));
        Get<Button>()!.AddButtonEvent(() => Open(false));
        foreach (var (i, type) in Names.Keys.Index()) List.Child(i)!.Get<Button>()!.AddButtonEvent(() => OnSort(type));
        RefreshUI();
    }

    void RefreshUI()
    {
        if (Names.TryGetValue(Chosen, out var name)) Head.GetInChildren<Label>()!.Text = name;
        Open(false);
    }

    /// <summary>While the list is open, a tap beside it closes it.</summary>
    void Open(bool isOpen) => List.Active = Get<Image>()!.Enabled = Get<Button>()!.Interactable = isOpen;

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
