using System.Globalization;
using System.Reflection;
using static SDL.SDL3;

namespace Engine;

public enum HapticStrength { Light, Medium, Heavy }

/// <summary>What the machine offers beside drawing and sound. Without a window nothing leaves the program; tests read what was asked for.</summary>
public static partial class Device
{
    static readonly List<string> Pages = [];
    static string _clipboard = "";
    static string? _id;

    /// <summary>Where the time comes from. A game with a calendar of its own puts that here, and a test its clock.</summary>
    public static TimeProvider Clock { get; set; } = TimeProvider.System;

    public static DateTimeOffset UtcNow => Clock.GetUtcNow();

    /// <summary>Where chance comes from. A test gives it a seed.</summary>
    public static Random Random { get; set; } = new();

    public static TimeZoneInfo TimeZone { get; set; } = TimeZoneInfo.Local;

    /// <summary>Whose language the system speaks. Numbers and dates may be written as somewhere else.</summary>
    public static CultureInfo Culture { get; set; } = CultureInfo.CurrentUICulture;

    /// <summary>Two letters, as in "de".</summary>
    public static string Language => Culture.TwoLetterISOLanguageName;

    /// <summary>Made once and kept, also when the preferences are deleted.</summary>
    public static string Id
    {
        get
        {
            if (_id != null) return _id;
            var path = Path.Combine(DataFolder, "device");
            if (DataFile.Read(path, text => Guid.Parse(text).ToString()) is { } known) return _id = known;
            _id = Guid.NewGuid().ToString();
            try
            {
                DataFile.Write(path, _id);
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                // It counts until the game ends.
                Log.Error($"The device's name is not saved: {failure.Message}");
            }
            return _id;
        }
    }

    public static string Version => Assembly.GetEntryAssembly()?.GetName().Version?.ToString(3) ?? "0.0.0";

    /// <summary>0 for a slow machine, 2 for a fast one.</summary>
    public static int Quality { get; set; } = QualityOfMachine;

    static int QualityOfMachine => Environment.ProcessorCount switch { <= 2 => 0, <= 4 => 1, _ => 2 };

    /// <summary>Where this user's game is kept. ZORVIK_DATA names another place.</summary>
    public static string DataFolder =>
        Environment.GetEnvironmentVariable("ZORVIK_DATA") is { Length: > 0 } chosen ? chosen : Path.Combine(UserFolder, "zorvik");

    /// <summary>On a new machine it does not exist yet, and must not be mistaken for the folder in which the game was started.</summary>
    static string UserFolder => Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);

    public static string Clipboard
    {
        get => Loop.HasWindow ? SDL_GetClipboardText() ?? "" : _clipboard;
        set
        {
            _clipboard = value;
            if (Loop.HasWindow) SDL_SetClipboardText(value);
        }
    }

    public static IReadOnlyList<string> OpenedPages => Pages;

    /// <summary>Shows a web page in the system's browser. Anything but http and https is refused.</summary>
    public static bool OpenPage(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var page) || page.Scheme != Uri.UriSchemeHttp && page.Scheme != Uri.UriSchemeHttps)
        {
            Log.Warning($"'{url}' is no web page and stays closed");
            return false;
        }
        Pages.Add(url);
        if (!Loop.HasWindow || SDL_OpenURL(page.AbsoluteUri)) return true;
        Log.Warning($"No browser opens '{url}': {SDL_GetError()}");
        return false;
    }

    /// <summary>There is no share sheet on a desktop: the text goes to the clipboard, and the caller says so.</summary>
    public static void Share(string text) => Clipboard = text;

    /// <summary>A desktop has nothing that could shake.</summary>
    public static void Haptic(HapticStrength strength) { }

    internal static void Reset()
    {
        Pages.Clear();
        _clipboard = "";
        _id = null;
        DataFile.Unreadable.Clear();
        Clock = TimeProvider.System;
        Random = new Random();
        TimeZone = TimeZoneInfo.Local;
        Culture = CultureInfo.CurrentUICulture;
        Quality = QualityOfMachine;
        Notifications.Reset();
    }
}
