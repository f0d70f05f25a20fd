using System.ComponentModel;
using System.Diagnostics;
using System.Security;

namespace Engine;

/// <summary>
/// Shows a notice the way the player's desktop shows those of all programs. The words travel as arguments or variables, never as
/// code.
/// </summary>
static class DesktopNotice
{
    const string MacScript = "on run words\ndisplay notification (item 2 of words) with title (item 1 of words)\nend run";

    const string WindowsScript = """
        [void][Windows.UI.Notifications.ToastNotificationManager, Windows.UI.Notifications, ContentType = WindowsRuntime]
        $toast = [Windows.UI.Notifications.ToastNotificationManager]::GetTemplateContent('ToastText02')
        $lines = $toast.GetElementsByTagName('text')
        [void]$lines.Item(0).AppendChild($toast.CreateTextNode($env:NOTICE_TITLE))
        [void]$lines.Item(1).AppendChild($toast.CreateTextNode($env:NOTICE_TEXT))
        $app = '{1AC14E77-02E7-4E5D-B744-2EB1AE5198B7}\WindowsPowerShell\v1.0\powershell.exe'
        [Windows.UI.Notifications.ToastNotificationManager]::CreateToastNotifier($app).Show([Windows.UI.Notifications.ToastNotification]::new($toast))
        """;

    internal static void Show(string title, string text)
    {
        try
        {
            using var speaker = Process.Start(Command(title, text));
        }
        catch (Win32Exception missing)
        {
            Log.Warning($"This desktop shows no notices: {missing.Message}");
        }
    }

    static ProcessStartInfo Command(string title, string text)
    {
        if (OperatingSystem.IsMacOS()) return new("osascript", ["-e", MacScript, title, text]);
        if (!OperatingSystem.IsWindows())
            // The text may hold marks, which these desktops read.
            return new("notify-send", ["--app-name=Zorvik", "--", title, SecurityElement.Escape(text)]);
        return new("powershell", ["-NoProfile", "-NonInteractive", "-Command", WindowsScript])
        {
            CreateNoWindow = true,
            Environment = { ["NOTICE_TITLE"] = title, ["NOTICE_TEXT"] = text },
        };
    }
}
