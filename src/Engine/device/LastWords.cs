using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Why there is no window in which to say it. Who starts the game by a click sees nothing of what a program writes.</summary>
public static class LastWords
{
    const uint ErrorSign = 0x10;

    public static void Say(string title, string text)
    {
        Console.Error.WriteLine(text);
        if (OperatingSystem.IsWindows()) _ = MessageBox(0, text, title, ErrorSign);
        else DesktopNotice.Show(title, text);
    }

    [DllImport("user32.dll", EntryPoint = "MessageBoxW", CharSet = CharSet.Unicode)]
    static extern int MessageBox(nint owner, string text, string title, uint kind);
}
