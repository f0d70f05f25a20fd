using System.Collections;
using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

namespace Engine.Tests;

public class WindowTests : EngineTest
{
    /// <summary>A test that needs a display; ./test brings a virtual one.</summary>
    sealed class WindowFactAttribute : FactAttribute
    {
        public WindowFactAttribute()
        {
            if (!OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") is null or "") Skip = "No X display";
        }
    }

    [WindowFact]
    public void The_window_opens_draws_takes_a_click_and_closes()
    {
        var file = Path.Combine(DataFolder, "window.png");
        var clicks = 0;

        Assert.True(Window.Run(new() { Title = "Test" }, () =>
        {
            Log.Written += line => Errors.Add(line.Text);
            new SceneObject("Camera") { Position = new(0, 0, -20) }.Add<Camera>().Background = new(0, 0, 1);
            var button = new SceneObject("Quit", new SceneObject("Canvas").Add<Canvas>().Object);
            button.Add<Rect>().Size = new(600, 600);
            button.Add<Image>().Sprite = new Sprite("Green", "<svg xmlns='http://www.w3.org/2000/svg' width='50' height='50'><rect width='50' height='50' fill='#00ff00'/></svg>");
            button.Add<Button>().Clicked += () =>
            {
                clicks++;
                Loop.Quit();
            };
            button.Add<Probe>().StartRoutine(LookAndClick(file));
        }));

        Assert.Equal(1, clicks);
        using var picture = SKBitmap.Decode(file);
        Assert.Equal("#ff00ff00", picture.GetPixel(picture.Width / 2, picture.Height / 2).ToString());
        Assert.Equal("#ff0000ff", picture.GetPixel(5, 5).ToString());
        Assert.Equal(Screen.DesignWidth / Screen.Height, (float)picture.Width / picture.Height, 0.01f);
    }

    static IEnumerator LookAndClick(string file)
    {
        yield return Wait.RealSeconds(0.1);
        yield return Wait.Until(() => Rasters.Open == 0);
        yield return Wait.EndOfFrame;
        Drawing.SavePicture(file);

        using var mouse = new Mouse();
        var middle = Raylib.GetWindowPosition() + new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()) / 2;
        mouse.Move((int)middle.X, (int)middle.Y);
        yield return Wait.RealSeconds(0.1);
        mouse.Button(true);
        yield return Wait.RealSeconds(0.1);
        mouse.Button(false);
        yield return Wait.RealSeconds(2);
        Loop.Quit();
    }

    /// <summary>Moves and presses the display's own mouse, as another program sees it.</summary>
    sealed partial class Mouse : IDisposable
    {
        readonly nint _display = XOpenDisplay(0);

        public void Move(int x, int y)
        {
            XWarpPointer(_display, 0, XDefaultRootWindow(_display), 0, 0, 0, 0, x, y);
            XFlush(_display);
        }

        public void Button(bool down)
        {
            XQueryPointer(_display, XDefaultRootWindow(_display), out var root, out var window, out var rootX, out var rootY, out _, out _, out _);
            var press = new ButtonEvent { Type = down ? 4 : 5, Display = _display, Window = window, Root = root, RootX = rootX, RootY = rootY, Button = 1, SameScreen = 1 };
            XSendEvent(_display, window, 1, 0, ref press);
            XFlush(_display);
        }

        public void Dispose() => XCloseDisplay(_display);

        [StructLayout(LayoutKind.Sequential, Size = 192)]
        struct ButtonEvent
        {
            public int Type;
            public nint Serial;
            public int Sent;
            public nint Display, Window, Root, Subwindow, Time;
            public int X, Y, RootX, RootY;
            public uint State, Button;
            public int SameScreen;
        }

        [DllImport("libX11.so.6")] static extern nint XOpenDisplay(nint name);
        [DllImport("libX11.so.6")] static extern int XCloseDisplay(nint display);
        [DllImport("libX11.so.6")] static extern nint XDefaultRootWindow(nint display);
        [DllImport("libX11.so.6")] static extern int XFlush(nint display);
        [DllImport("libX11.so.6")] static extern int XWarpPointer(nint display, nint from, nint to, int x, int y, uint width, uint height, int toX, int toY);
        [DllImport("libX11.so.6")] static extern int XSendEvent(nint display, nint window, int propagate, nint mask, ref ButtonEvent e);
        [DllImport("libX11.so.6")]
        static extern int XQueryPointer(nint display, nint window, out nint root, out nint child, out int rootX, out int rootY, out int x, out int y, out uint state);
    }
}
