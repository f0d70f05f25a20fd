using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>
/// How the left mouse button goes down and up, in order. Raylib knows only how it stands, and misses a click that is over at
/// once, as on touch screens. So this listens to what the system tells the window.
/// </summary>
static unsafe class LeftButton
{
    /// <summary>Numbers of the X server's messages, and of those of Windows.</summary>
    const int ButtonPress = 4, ButtonRelease = 5, WindowProcedure = -4;
    const uint LeftDown = 0x201, LeftUp = 0x202, Resized = 5;

    /// <summary>Each time that it went down or up, and where in the window.</summary>
    internal static readonly Queue<(bool IsDown, Vector2 At)> News = [];
    static bool _isDown, _isTold, _isSeen;
    static delegate* unmanaged<nint, nint, byte*, int> _xReader;
    static nint _windowProcedure;

    /// <summary>Begins with a window that has just opened.</summary>
    internal static void Listen()
    {
        News.Clear();
        _isDown = _isTold = _isSeen = false;
        if (OperatingSystem.IsWindows())
        {
            _windowProcedure = SetWindowLongPtr((nint)Raylib.GetWindowHandle(), WindowProcedure,
                (nint)(delegate* unmanaged<nint, uint, nint, nint, nint>)&HearWindows);
            _isTold = true;
        }
        else if (OperatingSystem.IsLinux() && glXGetCurrentDisplay() is not 0 and var display)
        {
            _xReader = XESetWireToEvent(display, ButtonPress, &HearXServer);
            XESetWireToEvent(display, ButtonRelease, &HearXServer);
            _isTold = true;
        }
    }

    /// <summary>
    /// On a Mac nothing is told, and elsewhere the end may be missing, when another program took the mouse away. What has just
    /// been told raylib may still have before it.
    /// </summary>
    internal static void Look()
    {
        var isDown = (bool)Raylib.IsMouseButtonDown(MouseButton.Left);
        if (!_isTold || _isSeen && !isDown) Add(isDown, Raylib.GetMousePosition());
        _isSeen = isDown;
    }

    static void Add(bool isDown, Vector2 at)
    {
        if (isDown == _isDown) return;
        _isDown = isDown;
        News.Enqueue((isDown, at));
    }

    /// <summary>
    /// Runs for each message about a button that the window's connection reads. The 32 bytes hold its kind, the button and the
    /// place.
    /// </summary>
    [UnmanagedCallersOnly]
    static int HearXServer(nint display, nint message, byte* bytes)
    {
        if (bytes[1] == 1) Add((bytes[0] & 0x7F) == ButtonPress, new(*(short*)(bytes + 24), *(short*)(bytes + 26)));
        return _xReader(display, message, bytes);
    }

    /// <summary>A window has one procedure, so the input method listens here as well.</summary>
    [UnmanagedCallersOnly]
    static nint HearWindows(nint window, uint message, nint keys, nint place)
    {
        if (message is LeftDown or LeftUp) Add(message == LeftDown, new((short)place, (short)(place >> 16)));
        var answer = CallWindowProc(_windowProcedure, window, message, keys, InputMethod.Hear(window, message, place));
        if (message == Resized) Window.KeepFilled();
        return answer;
    }

    [DllImport("libGL.so.1")] static extern nint glXGetCurrentDisplay();
    [DllImport("libX11.so.6")]
    static extern delegate* unmanaged<nint, nint, byte*, int> XESetWireToEvent(nint display, int kind, delegate* unmanaged<nint, nint, byte*, int> reader);
    [DllImport("user32.dll", EntryPoint = "SetWindowLongPtrW")] static extern nint SetWindowLongPtr(nint window, int what, nint value);
    [DllImport("user32.dll", EntryPoint = "CallWindowProcW")] static extern nint CallWindowProc(nint next, nint window, uint message, nint keys, nint place);
}
