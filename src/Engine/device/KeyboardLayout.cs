using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The window tells where a key lies, not what is printed on it. Shortcuts mean the letter, wherever a keyboard has it.
/// </summary>
static class KeyboardLayout
{
    /// <summary>The numbers that keys have by their place, row by row.</summary>
    static readonly (int First, string Letters)[] Rows = [(16, "QWERTYUIOP"), (30, "ASDFGHJKL"), (44, "ZXCVBNM")];

    /// <summary>Between the numbers of the keyboard and those of the X server.</summary>
    const int XServerOffset = 8;

    /// <summary>The letter printed on the key that lies where this one is on an American keyboard.</summary>
    internal static IReadOnlyDictionary<Key, Key> Read()
    {
        var printed = new Dictionary<Key, Key>();
        try
        {
            foreach (var (letter, code) in "ABCDEFGHIJKLMNOPQRSTUVWXYZ".Zip(Codes()))
                foreach (var (first, letters) in Rows)
                    if (code - first is >= 0 and var place && place < letters.Length)
                        printed[Enum.Parse<Key>($"{letters[place]}")] = Enum.Parse<Key>($"{letter}");
        }
        // On other systems, and without their libraries, places and letters are taken to be the same.
        catch (Exception missing) when (missing is DllNotFoundException or EntryPointNotFoundException)
        {
        }
        return printed;
    }

    static List<int> Codes()
    {
        if (OperatingSystem.IsWindows()) return [.. Enumerable.Range('A', 26).Select(letter => (int)MapVirtualKey((uint)letter, 0))];
        if (!OperatingSystem.IsLinux() || XOpenDisplay(null) is not (not 0 and var display)) return [];
        List<int> codes = [.. Enumerable.Range('a', 26).Select(letter => XKeysymToKeycode(display, letter) - XServerOffset)];
        XCloseDisplay(display);
        return codes;
    }

    [DllImport("user32.dll", EntryPoint = "MapVirtualKeyW")] static extern uint MapVirtualKey(uint code, uint kind);
    [DllImport("libX11.so.6")] static extern nint XOpenDisplay(string? name);
    [DllImport("libX11.so.6")] static extern byte XKeysymToKeycode(nint display, nint letter);
    [DllImport("libX11.so.6")] static extern int XCloseDisplay(nint display);
}
