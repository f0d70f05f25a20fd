using Raylib_cs;

namespace Engine;

/// <summary>Where the window stands on the desktop, how it fills the screen and goes back, and all that at the next start.</summary>
static class WindowPlace
{
    /// <summary>Of the monitor's height.</summary>
    const float FirstHeight = 0.9f;

    /// <summary>How the window was left, beside its own place. It may be both, and then one lies below the other.</summary>
    const int Maximized = 1, FullScreen = 2;

    /// <summary>Of the window while it is neither.</summary>
    static (Vector2 Corner, int Width, int Height) _own, _seen;

    static bool _isMaximizedBelow;

    static bool IsFullScreen => Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);

    /// <summary>Gives the window the place that it had last time, or fits it into the monitor.</summary>
    internal static void PutBack()
    {
        var monitor = Raylib.GetCurrentMonitor();
        var corner = Raylib.GetMonitorPosition(monitor);
        int across = Raylib.GetMonitorWidth(monitor), upright = Raylib.GetMonitorHeight(monitor);
        var height = (int)(upright * FirstHeight);
        var width = (int)(height * Screen.DesignWidth / Screen.Height);
        var (x, y) = ((int)corner.X + (across - width) / 2, (int)corner.Y + (upright - height) / 2);
        if (Prefs.GetString("window").Split(' ') is [var left, var top, var wide, var high]
            && int.TryParse(left, out var l) && int.TryParse(top, out var t) && int.TryParse(wide, out var w) && int.TryParse(high, out var h)
            && w >= 100 && h >= 100 && MonitorAt(l + w / 2, t + 10) is { } there && h <= there.Max.Y - there.Min.Y)
            (x, y, width, height) = (l, Math.Min(t, (int)there.Max.Y - h), w, h);
        Raylib.SetWindowSize(width, height);
        Raylib.SetWindowPosition(x, y);
        _own = (new(x, y), width, height);
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        var spread = Prefs.GetInt("window_spread");
        if ((spread & Maximized) != 0) Raylib.MaximizeWindow();
        if ((spread & FullScreen) != 0) ToggleFullScreen();
    }

    /// <summary>The monitor of last time may be gone, or another is in its place.</summary>
    static Box? MonitorAt(int x, int y)
    {
        for (var i = 0; i < Raylib.GetMonitorCount(); i++)
        {
            var corner = Raylib.GetMonitorPosition(i);
            var monitor = new Box(corner.X, corner.Y, corner.X + Raylib.GetMonitorWidth(i), corner.Y + Raylib.GetMonitorHeight(i));
            if (monitor.Contains(new(x, y))) return monitor;
        }
        return null;
    }

    internal static void ToggleFullScreen()
    {
        if (!IsFullScreen) _isMaximizedBelow = Raylib.IsWindowMaximized();
        // Windows would keep its task bar, and then take the whole screen for the size to which the window is restored.
        var isInTheWay = _isMaximizedBelow && OperatingSystem.IsWindows();
        if (isInTheWay && !IsFullScreen) Raylib.RestoreWindow();
        Raylib.ToggleBorderlessWindowed();
        if (isInTheWay && !IsFullScreen) Raylib.MaximizeWindow();
    }

    /// <summary>Looks once a frame, since nobody tells before the window is maximised.</summary>
    internal static void Follow()
    {
        if (IsFullScreen || Raylib.IsWindowMaximized() || Raylib.IsWindowMinimized()) return;
        var now = (Raylib.GetWindowPosition(), Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        // An X server may tell of the new size first, and only then what it is for.
        if (now == _seen) _own = now;
        _seen = now;
    }

    internal static void Remember()
    {
        var spread = !IsFullScreen ? Raylib.IsWindowMaximized() ? Maximized : 0 : _isMaximizedBelow ? FullScreen | Maximized : FullScreen;
        Prefs.SetInt("window_spread", spread);
        Prefs.SetString("window", $"{(int)_own.Corner.X} {(int)_own.Corner.Y} {_own.Width} {_own.Height}");
    }
}
