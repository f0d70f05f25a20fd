using System.Globalization;

namespace Game;

/// <summary>
/// What this device remembers: settings, sorts, what was shown already. Reads and writes are immediate;
/// the disk hears of them at the end of the frame.
/// </summary>
public partial class LocalDataManager
{
    /// <summary>Something was written since the preferences last went to disk.</summary>
    public bool IsSave { get; set; }

    /// <summary>2, 1 and anything else aim at 60, 50 and 40 frames a second.</summary>
    public int GraphicQuality
    {
        get => Int("GraphicQuality", 2);
        set
        {
            Set("GraphicQuality", value);
            GameObserver.Call(GameObserverType.Game.GRAPHIC_QUALITY);
        }
    }

    /// <summary>Which of the speeds the camera moves at.</summary>
    public int CameraMoveSpeed
    {
        get => Int("CameraMoveSpeed", 0);
        set
        {
            Set("CameraMoveSpeed", value);
            GameObserver.Call(GameObserverType.Game.CAMERA_MOVE_SPEED);
        }
    }

    /// <summary>When the invitation link was made.</summary>
    public DateTimeOffset? InviteLinkCreated
    {
        get => Text("InviteLinkCreated") is { Length: > 0 } text ? DateTimeOffset.Parse(text, CultureInfo.InvariantCulture) : null;
        set => Set("InviteLinkCreated", value?.ToString("O", CultureInfo.InvariantCulture) ?? "");
    }

    int Int(string key, int otherwise) => Prefs.GetInt(key, otherwise);

    string? Text(string key) => Prefs.Has(key) ? Prefs.GetString(key) : null;

    bool Plain(string key, bool otherwise) => Int(key, otherwise ? 1 : 0) == 1;

    void SetPlain(string key, bool value) => Set(key, value ? 1 : 0);

    /// <summary>Stored the other way round, so that what was never set is on.</summary>
    bool Inverted(string key) => Int(key, 0) == 0;

    void SetInverted(string key, bool value) => Set(key, value ? 0 : 1);

    void Set(string key, int value)
    {
        Prefs.SetInt(key, value);
        IsSave = true;
    }

    void Set(string key, string? value)
    {
        Prefs.SetString(key, value);
        IsSave = true;
    }
}
