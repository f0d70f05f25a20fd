namespace Game;

/// <summary>Chooses between the log of everything that the player hears of and that of the own tribe.</summary>
public class TribeLogSort : Component
{
    static readonly Dictionary<TribeDefine.TribeLogType, string> Names = new()
    {
        [TribeDefine.TribeLogType.TribeServerLog] = "tribe_log_server",
        [TribeDefine.TribeLogType.MyTribeLog] = "tribe_log_mine",
    };

    public static News<Action<TribeDefine.TribeLogType>> OnLogTypeChanged { get; } = new();

    public static TribeDefine.TribeLogType Chosen => (TribeDefine.TribeLogType)Settings.TribeLogType;

    Menu _menu = null!;
    Label _logBtnText = null!;

    protected override void OnCreate()
    {
        var (head, list) = (Object.Child(0)!, Object.Child(1)!);
        _logBtnText = head.GetInChildren<Label>()!;
        _menu = new Menu(Get<Button>()!, list);
        head.Get<Button>()!.AddButtonEvent(() => _menu.Toggle());
        foreach (var (i, type) in Names.Keys.Index()) list.Child(i)!.Get<Button>()!.AddButtonEvent(() => OnSort(type));
        RefreshUI();
    }

    void RefreshUI()
    {
        if (Names.TryGetValue(Chosen, out var name)) _logBtnText.Say(name);
        _menu.Show(false);
    }

    void OnSort(TribeDefine.TribeLogType type)
    {
        var isNew = type != Chosen;
        Settings.TribeLogType = (int)type;
        RefreshUI();
        if (!isNew) return;
        Prefs.Save();
        OnLogTypeChanged.Raise(hear => hear(type));
    }
}
