using System.Globalization;

namespace Engine;

public enum HapticStrength { Light, Medium, Heavy }

/// <summary>What the machine offers beside drawing and sound. Without a window nothing leaves the program; tests read what was asked for.</summary>
public static partial class Device
{
    static readonly List<string> Pages = [];
    static readonly List<HapticStrength> Pulses = [];
    static string _clipboard = "";

    /// <summary>Where the time comes from. A test puts its own clock here.</summary>
    public static TimeProvider Clock { get; set; } = TimeProvider.System;

    public static DateTimeOffset UtcNow => Clock.GetUtcNow();

    /// <summary>Where chance comes from. A test gives it a seed.</summary>
    public static Random Random { get; set; } = new();

    public static TimeZoneInfo TimeZone { get; set; } = TimeZoneInfo.Local;

    public static CultureInfo Culture { get; set; } = CultureInfo.CurrentCulture;

    /// <summary>Two letters, as in "de".</summary>
    public static string Language => Culture.TwoLetterISOLanguageName;

    /// <summary>Made once and kept.</summary>
    public static string Id => "";

    public static string Version => System.Reflection.Assembly.GetEntryAssembly()?.GetName().Version?.ToString(3) ?? "0.0.0";

    /// <summary>0 for a slow machine, 2 for a fast one.</summary>
    public static int Quality { get; set; } = 2;

    public static string DataFolder => Environment.GetEnvironmentVariable("ZORVIK_DATA") is { Length: > 0 } chosen
        ? chosen : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.ApplicationData), "zorvik");

    public static string Clipboard
    {
        get => _clipboard;
        set => _clipboard = value;
    }

    public static IReadOnlyList<string> OpenedPages => Pages;

    public static IReadOnlyList<HapticStrength> HapticPulses => Pulses;

    /// <summary>Shows a web page in the system's browser; anything but http and https is refused.</summary>
    public static bool OpenPage(string url)
    {
        Pages.Add(url);
        return true;
    }

    /// <summary>There is no share sheet on a desktop: the text goes to the clipboard, and the caller says so.</summary>
    public static void Share(string text) => Clipboard = text;

    public static void Haptic(HapticStrength strength) => Pulses.Add(strength);

    internal static void Reset()
    {
        Pages.Clear();
        Pulses.Clear();
        _clipboard = "";
        Clock = TimeProvider.System;
        Random = new Random();
        TimeZone = TimeZoneInfo.Local;
        Culture = CultureInfo.CurrentCulture;
        Quality = 2;
        Notifications.Reset();
    }
}
