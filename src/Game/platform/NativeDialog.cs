using System.Text.RegularExpressions;

namespace Game;

/// <summary>A plain dialog of the platform whose message can lead to web pages. It stays when the scene changes.</summary>
public partial class NativeDialog : Component
{
    static NativeDialog? _shown;

    public static bool IsShown => _shown is { IsAlive: true };

    public Label Message { get; set; } = null!;
    public Button CloseBtn { get; set; } = null!;
    public Label CloseText { get; set; } = null!;

    /// <summary>One for each page, in the order of the message.</summary>
    public List<Button> LinkButtons { get; set; } = [];

    [GeneratedRegex(@"\{\d+\}")]
    private static partial Regex Places { get; }

    public static void ShowDialogWithClickableUrls(string title, string message, string close, Action? onClosed, string[] linkableTexts, string[] linkableUrls)
    {
        if (linkableTexts.Length != linkableUrls.Length) throw new ArgumentException("Linkable texts and urls must have the same length");
        if (Places.Count(message) != linkableTexts.Length)
            throw new ArgumentException("The number of placeholders in the message must be equal to the number of linkable texts");

        _shown?.Object.Destroy();
        _shown = Pictures.Instantiate(nameof(NativeDialog))?.Get<NativeDialog>();
        _shown?.Show(title, string.Format(message, linkableTexts), close, onClosed, linkableTexts, linkableUrls);
    }

    void Show(string title, string message, string close, Action? onClosed, string[] texts, string[] urls)
    {
        Scenes.Keep(Object);
        // None of this is from the game's tables, and Arabic finds its own direction.
        foreach (var label in Object.GetAllInChildren<Label>(inactive: true)) label.IsPlain = true;
        Message.Text = title == "" ? message : $"{title}\n\n{message}";
        CloseText.Text = close;
        foreach (var (i, link) in LinkButtons.Index())
        {
            link.Object.Active = i < urls.Length;
            if (i >= urls.Length) continue;
            link.Object.GetInChildren<Label>()!.Text = texts[i];
            link.AddButtonEvent(() => CustomOpenURL.OpenURL(urls[i]));
        }
        CloseBtn.AddButtonEvent(() =>
        {
            Object.Destroy();
            onClosed?.Invoke();
        });
    }

    protected override void OnDestroy()
    {
        if (_shown == this) _shown = null;
    }
}
