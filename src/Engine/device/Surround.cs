using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// What an X server shows where a window has grown, until the game has drawn there: the last picture stays in the middle, and
/// around it lies one colour. By itself it would show what was there before, often white.
/// </summary>
static unsafe class Surround
{
    /// <summary>The X server's numbers.</summary>
    const int WindowAppears = 19, SetsColor = 1 << 1, SetsPlace = 1 << 4, Middle = 5;

    static nint _display, _window;
    static Rgba _color;
    static delegate* unmanaged<nint, nint, byte*, int> _reader;

    /// <summary>Begins with a window that has just opened and is still hidden.</summary>
    internal static void Listen()
    {
        (_window, _color) = (0, default);
        if (OperatingSystem.IsLinux() && (_display = glXGetCurrentDisplay()) != 0) _reader = XESetWireToEvent(_display, WindowAppears, &Hear);
    }

    internal static void Paint(Color color)
    {
        if (_window == 0 || Rgba.From(color, 1) is var now && now.Equals(_color)) return;
        _color = now;
        var look = new Attributes { Color = now.R << 16 | now.G << 8 | now.B, PlaceOfPicture = Middle };
        XChangeWindowAttributes(_display, _window, SetsColor | SetsPlace, &look);
    }

    /// <summary>The 32 bytes begin with its kind; the window follows.</summary>
    [UnmanagedCallersOnly]
    static int Hear(nint display, nint message, byte* bytes)
    {
        _window = *(int*)(bytes + 4);
        return _reader(display, message, bytes);
    }

    [StructLayout(LayoutKind.Sequential, Size = 112)]
    struct Attributes
    {
        public nint Picture, Color, BorderPicture, BorderColor;
        public int PlaceOfPicture;
    }

    [DllImport("libGL.so.1")] static extern nint glXGetCurrentDisplay();
    [DllImport("libX11.so.6")]
    static extern delegate* unmanaged<nint, nint, byte*, int> XESetWireToEvent(nint display, int kind, delegate* unmanaged<nint, nint, byte*, int> reader);
    [DllImport("libX11.so.6")] static extern int XChangeWindowAttributes(nint display, nint window, nint which, Attributes* look);
}
