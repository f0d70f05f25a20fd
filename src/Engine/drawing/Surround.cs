using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// What an X server shows where a window has grown, until the game has drawn there: the game's own colour, and in the middle the
/// last picture, unless a window manager has taken that. By itself it would be black, with the picture in a corner.
/// </summary>
static unsafe class Surround
{
    /// <summary>The X server's numbers.</summary>
    const int SetsColor = 1 << 1, SetsPlace = 1 << 4, Middle = 5;

    /// <summary>Takes the colour that lies in the middle of all at the picture's edge, whatever stands in front.</summary>
    internal static void Follow(Sheet picture)
    {
        var its = SDL_GetWindowProperties(Window.Handle);
        var display = SDL_GetPointerProperty(its, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        if (display == 0) return;
        var edge = new Rgba[picture.Height];
        picture.Bind(Gl.ReadFramebuffer);
        fixed (Rgba* start = edge) Gl.ReadPixels(0, 0, 1, edge.Length, Gl.Rgba, Gl.UnsignedByte, start);
        Array.Sort(edge, static (a, b) => (a.R + a.G + a.B).CompareTo(b.R + b.G + b.B));
        var middle = edge[edge.Length / 2];
        var look = new Attributes { Color = middle.R << 16 | middle.G << 8 | middle.B, PlaceOfPicture = Middle };
        _ = XChangeWindowAttributes(display, (nint)SDL_GetNumberProperty(its, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0), SetsColor | SetsPlace, &look);
    }

    [StructLayout(LayoutKind.Sequential, Size = 112)]
    struct Attributes
    {
        public nint Picture, Color, BorderPicture, BorderColor;
        public int PlaceOfPicture;
    }

    [DllImport("libX11.so.6")] static extern int XChangeWindowAttributes(nint display, nint window, nint which, Attributes* look);
}
