using Zorvik.Chat.Models;

namespace Game;

/// <summary>The last three lines of the chat, in a panel that slides out from behind the dock.</summary>
public class ChatPreview : Component
{
    const float Raised = 137, Seconds = 0.3f;

    const int Lines = 3;

    /// <summary>Every HUD has its own.</summary>
    static readonly List<ChatPreview> Shown = [];

    /// <summary>What all of them show, the newest last.</summary>
    static readonly List<(string? Speaker, string Text)> Said = [];

    Label[] _lines = [];
    SceneObject _panel = null!, _quiet = null!, _button = null!, _arrow = null!, _image = null!;

    /// <summary>A closed panel is no way to the chat.</summary>
    public bool IsOpen { get; private set; } = true;

    /// <summary>The upper edge of its button, on the screen.</summary>
    public float Top => _button.Position.Y + _button.Rect!.Max.Y * HudGrows.Share;

    /// <summary>Somebody keeps the chat from this player.</summary>
    public static bool IsLocked => Settings.ParentalControl_Chat > 0;

    protected override void OnCreate()
    {
        _lines = [.. Enumerable.Range(1, Lines).Select(number => Part<Label>($"ChatText_{number}"))];
        (_panel, _quiet, _image) = (Part("ChatBtn"), Part("ChatQuiet"), Part("ChatImg"));
        (_button, _arrow) = (Part("ChatActiveBtn"), Part("ChatArrow"));
        // What was said in the last game may have been for somebody else.
        if (Shown.Count == 0) Said.Clear();
        Shown.Add(this);
        ShowLines();
    }

    protected override void OnDestroy() => Shown.Remove(this);

    /// <summary>All letters are shown as they are, so what the chat itself has coloured loses the colour here.</summary>
    public static void AddToAll(ChatMessage line)
    {
        var text = line.emoji != null ? Words.GetText("chat_emoji")
            : line.userid == BaseChatTab.SystemName ? Texts.WithoutTags(line.message ?? "") : line.message ?? "";
        if (Said.Count == Lines) Said.RemoveAt(0);
        Said.Add((line.userid, $"{line.username} : {text}"));
        ShowInAll();
    }

    /// <summary>Nothing of this player is to be read any more.</summary>
    public static void SilenceInAll(string speaker)
    {
        Said.RemoveAll(line => line.Speaker == speaker);
        ShowInAll();
    }

    public static void ClearAll()
    {
        Said.Clear();
        ShowInAll();
    }

    static void ShowInAll()
    {
        foreach (var preview in Shown) preview.ShowLines();
    }

    /// <summary>As the player has left it.</summary>
    public void Show()
    {
        if (IsLocked) Settings.IsOpenChat = 0;
        IsOpen = Settings.IsOpenChat == 1;
        _panel.Rect!.AnchoredPosition = new Vector2(0, IsOpen ? Raised : 0);
        ShowGround();
        Refresh();
    }

    public void Toggle(bool isSaveState)
    {
        IsOpen = !IsOpen;
        var slide = _panel.Rect!.AnchorY(IsOpen ? Raised : 0, Seconds).Ease(Ease.OutCubic);
        if (IsOpen) ShowGround();
        else slide.OnComplete(ShowGround);
        if (isSaveState) Settings.IsOpenChat = IsOpen ? 1 : 0;
        Refresh();
    }

    /// <summary>A closed panel lies behind the dock, but in battle there is none.</summary>
    void ShowGround() => _panel.Get<Image>()!.Enabled = IsOpen;

    void Refresh()
    {
        _arrow.LocalScale = new Vector3(1, IsOpen ? 1 : -1, 1);
        _image.Active = IsOpen;
        foreach (var line in _lines) line.Object.Active = IsOpen;
        ShowQuiet();
        GameObserver.Call(GameObserverType.Game.IsChat);
    }

    /// <summary>While nobody has said anything, an invitation fills the panel.</summary>
    void ShowQuiet() => _quiet.Active = IsOpen && Said.Count == 0;

    /// <summary>The newest line is the lowest.</summary>
    void ShowLines()
    {
        foreach (var (i, line) in _lines.Index()) line.Text = Said.ElementAtOrDefault(i - Lines + Said.Count).Text ?? "";
        ShowQuiet();
    }
}
