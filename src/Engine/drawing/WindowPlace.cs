using SDL;
using static SDL.SDL3;
using Bounds = (int X, int Y, int Across, int Upright);

namespace Engine;

/// <summary>Where the window stands on the desktop, how it fills the screen and goes back, and all that at the next start.</summary>
static unsafe class WindowPlace
{
    /// <summary>Of the room on the monitor.</summary>
    const float FirstHeight = 0.9f;

    /// <summary>How the window was left, beside its own place. It may be both, and then one lies below the other.</summary>
    const int Maximized = 1, FullScreen = 2;

    /// <summary>Of the window while it is neither.</summary>
    static Bounds _own, _seen;

    /// <summary>Also while it fills the screen: then it comes back so.</summary>
    static bool _isMaximized;

    static bool IsOnWayland => SDL_GetCurrentVideoDriver() == "wayland";

    /// <summary>Without a window manager only its size tells. A maximized one may be as large, where no bar takes room.</summary>
    static bool IsFullScreen => Window.Is(SDL_WINDOW_FULLSCREEN) || Now == Monitor && !Window.Is(SDL_WINDOW_MAXIMIZED);

    internal static Bounds Now
    {
        get
        {
            int x, y, across, upright;
            SDL_GetWindowPosition(Window.Handle, &x, &y);
            SDL_GetWindowSize(Window.Handle, &across, &upright);
            return (x, y, across, upright);
        }
        set
        {
            SDL_SetWindowSize(Window.Handle, value.Across, value.Upright);
            SDL_SetWindowPosition(Window.Handle, value.X, value.Y);
            SDL_SyncWindow(Window.Handle);
        }
    }

    internal static Bounds Monitor
    {
        get
        {
            SDL_Rect all;
            SDL_GetDisplayBounds(SDL_GetDisplayForWindow(Window.Handle), &all);
            return (all.x, all.y, all.w, all.h);
        }
    }

    /// <summary>Gives the window the place that it had last time, or fits it into the monitor.</summary>
    internal static void PutBack()
    {
        var room = RoomAt(0, 0);
        var upright = (int)(room.Upright * FirstHeight);
        var across = (int)(upright * Screen.DesignWidth / Screen.Height);
        _own = InMiddle(room, across, upright);
        if (Prefs.GetString("window").Split(' ').Select(part => int.TryParse(part, out var number) ? number : 0).ToArray()
            is [var x, var y, >= 100 and var wide, >= 100 and var high])
        {
            // The monitor of last time may be gone, or another is in its place.
            room = RoomAt(x + wide / 2, y);
            (wide, high) = (Math.Min(wide, room.Across), Math.Min(high, room.Upright));
            _own = (Math.Clamp(x, room.X, room.X + room.Across - wide), Math.Clamp(y, room.Y, room.Y + room.Upright - high), wide, high);
        }
        Now = _own;
        SDL_ShowWindow(Window.Handle);
        var spread = Prefs.GetInt("window_spread");
        _isMaximized = (spread & Maximized) != 0;
        if ((spread & FullScreen) != 0) ToggleFullScreen();
        else if (_isMaximized) SDL_MaximizeWindow(Window.Handle);
    }

    static Bounds InMiddle(Bounds room, int across, int upright) =>
        (room.X + (room.Across - across) / 2, room.Y + (room.Upright - upright) / 2, across, upright);

    /// <summary>What bars and docks leave of the monitor that is nearest.</summary>
    static Bounds RoomAt(int x, int y)
    {
        var point = new SDL_Point { x = x, y = y };
        SDL_Rect room;
        SDL_GetDisplayUsableBounds(SDL_GetDisplayForPoint(&point), &room);
        return (room.x, room.y, room.w, room.h);
    }

    internal static void ToggleFullScreen()
    {
        var fills = !IsFullScreen;
        var place = fills ? Monitor : _own;
        // Straight back into a maximized window, libdecor 0.1 forgets the room for the title bar, and Wayland ends the game.
        if (fills && _isMaximized && IsOnWayland) SDL_RestoreWindow(Window.Handle);
        SDL_SetWindowFullscreen(Window.Handle, fills);
        SDL_SyncWindow(Window.Handle);
        // A virtual display has no window manager that would do it.
        if (IsFullScreen != fills) Now = place;
        if (!fills && _isMaximized) SDL_MaximizeWindow(Window.Handle);
    }

    /// <summary>Looks once a frame: a system may tell of the new size first, and only then what it is for.</summary>
    internal static void Follow()
    {
        if (IsFullScreen || Window.Is(SDL_WINDOW_MINIMIZED)) return;
        _isMaximized = Window.Is(SDL_WINDOW_MAXIMIZED);
        if (!_isMaximized && _seen == Now) _own = _seen;
        _seen = Now;
    }

    internal static void Remember()
    {
        Prefs.SetInt("window_spread", (_isMaximized ? Maximized : 0) | (IsFullScreen ? FullScreen : 0));
        // Wayland tells only the monitor, as its corner, where an X display would hide the title bar.
        if (IsOnWayland) _own = InMiddle(Monitor, _own.Across, _own.Upright);
        Prefs.SetString("window", $"{_own.X} {_own.Y} {_own.Across} {_own.Upright}");
        Prefs.Save();
    }
}
