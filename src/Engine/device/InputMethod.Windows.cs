using System.Runtime.InteropServices;

namespace Engine;

/// <summary>On Windows, by what the system tells the window.</summary>
static unsafe partial class InputMethod
{
    const uint Activated = 0x281, Ended = 0x10E, Changed = 0x10F;
    const int ButItsOwnWindow = 0x7FFFFFFF, Unfinished = 8, CancelsText = 0x15, Cancel = 4, MostLetters = 64;

    static nint _window;

    /// <summary>Answers with what the message says from now on.</summary>
    internal static nint Hear(nint window, uint message, nint what)
    {
        // The letters show in the text, and not once more in a corner.
        if (message == Activated) return what & ButItsOwnWindow;
        if (message is not (Changed or Ended)) return what;
        _window = window;
        var letters = stackalloc char[MostLetters];
        var bytes = (what & Unfinished) == 0 ? 0 : With(context => ImmGetCompositionString(context, Unfinished, (nint)letters, MostLetters * sizeof(char)));
        Growing = new string(letters, 0, Math.Max(0, bytes) / sizeof(char));
        return what;
    }

    static void FinishOnWindows() => With(context => ImmNotifyIME(context, CancelsText, Cancel, 0));

    static int With(Func<nint, int> act)
    {
        var context = ImmGetContext(_window);
        var result = act(context);
        ImmReleaseContext(_window, context);
        return result;
    }

    [DllImport("imm32.dll")] static extern nint ImmGetContext(nint window);
    [DllImport("imm32.dll")] static extern int ImmReleaseContext(nint window, nint context);
    [DllImport("imm32.dll", EntryPoint = "ImmGetCompositionStringW")] static extern int ImmGetCompositionString(nint context, int what, nint letters,
        int bytes);
    [DllImport("imm32.dll")] static extern int ImmNotifyIME(nint context, int what, int how, int where);
}
