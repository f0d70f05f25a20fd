using System.Collections;
using System.Runtime.InteropServices;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Tests;

public class WindowTests : LoopTest
{
    /// <summary>The tests have a mouse there.</summary>
    public WindowTests() => SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11");

    /// <summary>A test that needs a display; ./test brings a virtual one.</summary>
    sealed class WindowFactAttribute : FactAttribute
    {
        public WindowFactAttribute()
        {
            if (!OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") is null or "") Skip = "No X display";
        }
    }

    [WindowFact]
    public void The_window_opens_draws_takes_each_click_however_short_and_closes()
    {
        var file = Path.Combine(DataFolder, "window.png");
        var clicks = 0;

        Assert.True(Window.Run(new() { Title = "Test" }, () =>
        {
            Log.Written += line => Errors.Add(line.Text);
            new SceneObject("Camera") { Position = new(0, 0, -20) }.Add<Camera>().Background = new(0, 0, 1);
            var button = new SceneObject("Quit", new SceneObject("Canvas").Add<Canvas>().Object);
            button.Add<Rect>().Size = new(600, 600);
            button.Add<Image>().Sprite = new Sprite("Green",
                "<svg xmlns='http://www.w3.org/2000/svg' width='50' height='50'><rect width='50' height='50' fill='#00ff00'/></svg>");
            button.Add<Button>().Clicked += () => clicks++;
            // The mouse may rest on it.
            button.Get<Button>()!.Colors = new() { Hover = new(1, 1, 1) };
            button.Add<Probe>().StartRoutine(LookAndClick(file));
        }));

        Assert.Equal(ShortClicks, clicks);
        using var picture = SKBitmap.Decode(file);
        Assert.Equal("#ff00ff00", picture.GetPixel(picture.Width / 2, picture.Height / 2).ToString());
        Assert.Equal("#ff0000ff", picture.GetPixel(5, 5).ToString());
        Assert.Equal(Screen.DesignWidth / Screen.Height, (float)picture.Width / picture.Height, 0.01f);
    }

    [WindowFact]
    public void The_window_comes_back_where_it_was()
    {
        Assert.True(Window.Run(new() { Title = "Test" }, () =>
        {
            Assert.Equal((int)(WindowPlace.Monitor.Upright * 0.9f), WindowPlace.Now.Upright);
            WindowPlace.Now = (110, 60, 300, 640);
            new SceneObject("Quit").Add<Probe>().Updated = () =>
            {
                if (Time.Frame > 5) Loop.Quit();
            };
        }));
        Restart();

        var (place, kept) = ((0, 0, 0, 0), "");
        Assert.True(Window.Run(new() { Title = "Test" }, () => new SceneObject("Logout").Add<Probe>().StartRoutine(EndWithoutWarning())));
        Assert.Equal(((110, 60, 300, 640), "130 60 300 640"), (place, kept));

        IEnumerator EndWithoutWarning()
        {
            yield return Comes(() => (place = WindowPlace.Now) == (110, 60, 300, 640));
            WindowPlace.Now = (130, 60, 300, 640);
            yield return Comes(() =>
            {
                Prefs.Load();
                return (kept = Prefs.GetString("window")) == "130 60 300 640";
            });
            Loop.Quit();
        }
    }

    /// <summary>Waits until it is so, or for long enough. A window manager takes its time.</summary>
    static IEnumerator Comes(Func<bool> condition)
    {
        for (var patience = Time.RealNow + 10; !condition() && Time.RealNow < patience;) yield return null;
    }

    [WindowFact]
    public void A_window_left_in_full_screen_fills_it_again_and_then_goes_back_to_its_own_place()
    {
        var (monitor, own, places) = ((0, 0, 0, 0), (110, 60, 300, 640), new List<(int, int, int, int)>());
        Prefs.SetString("window", "110 60 300 640");
        // It lies over a maximized one.
        Prefs.SetInt("window_spread", 3);
        Prefs.Save();
        Assert.True(Window.Run(new() { Title = "Test" }, Loop.Quit));
        Restart();
        Assert.Equal(3, Prefs.GetInt("window_spread"));
        // A window manager would first go back to the maximized one.
        Prefs.SetInt("window_spread", 2);
        Prefs.Save();

        Assert.True(Window.Run(new() { Title = "Test" }, () =>
        {
            monitor = WindowPlace.Monitor;
            new SceneObject("Player").Add<Probe>().StartRoutine(PressF11());
        }));
        Assert.Equal([monitor, own], places);

        IEnumerator PressF11()
        {
            yield return Comes(() => WindowPlace.Now == monitor);
            places.Add(WindowPlace.Now);
            Input.Strike(Key.F11);
            yield return Comes(() => WindowPlace.Now == own);
            places.Add(WindowPlace.Now);
            Loop.Quit();
        }
    }

    [WindowFact]
    public void A_window_that_grows_during_a_frame_shows_its_picture_in_the_middle_of_its_own_colour_and_then_whole()
    {
        var file = Path.Combine(DataFolder, "window.png");
        var sides = new List<uint>();
        Assert.True(Window.Run(new() { Title = "Test" }, () =>
        {
            new SceneObject("Camera") { Position = new(0, 0, -20) }.Add<Camera>().Background = new(0, 0, 1);
            var square = new SceneObject("Square", new SceneObject("Canvas").Add<Canvas>().Object);
            square.Add<Rect>().Size = new(600, 600);
            square.Add<Image>().Sprite = new Sprite("Green",
                "<svg xmlns='http://www.w3.org/2000/svg' width='50' height='50'><rect width='50' height='50' fill='#00ff00'/></svg>");
            square.Add<Probe>().StartRoutine(Grow());
        }));

        Assert.Equal([0x0000FFu, 0x0000FFu], sides);
        using var picture = SKBitmap.Decode(file);
        int Length(int x, int y) => Enumerable.Range(0, Math.Max(picture.Width, picture.Height))
            .Count(i => i * x < picture.Width && i * y < picture.Height
                && picture.GetPixel(x == 0 ? picture.Width / 2 : i, y == 0 ? picture.Height / 2 : i).Green > 128);
        Assert.InRange(Length(1, 0) - Length(0, 1), -2, 2);

        IEnumerator Grow()
        {
            yield return Wait.RealSeconds(0.7);
            using var mouse = new Mouse();
            var (left, top, width, height) = WindowPlace.Now;
            WindowPlace.Now = (left, top, width + 200, height);
            // The frame is still at work, so this is what the system shows by itself.
            var right = left + width + 200;
            SpinWait.SpinUntil(() => mouse.See(right - 5, top + 5) == 0x0000FF, TimeSpan.FromSeconds(3));
            sides.AddRange([mouse.See(right - 5, top + 5), mouse.See(left + 5, top + 5)]);
            yield return null;
            yield return null;
            yield return Wait.EndOfFrame;
            Drawing.SavePicture(file);
            Loop.Quit();
        }
    }

    [WindowFact]
    public void A_window_from_a_larger_monitor_comes_back_within_this_one()
    {
        void Opens(string left)
        {
            Prefs.SetString("window", left);
            Prefs.Save();
            Assert.True(Window.Run(new() { Title = "Test" }, () =>
            {
                Loop.Quit();
                Assert.InRange(WindowPlace.Now.Y, 0, WindowPlace.Monitor.Upright - WindowPlace.Now.Upright);
            }));
            Restart();
        }

        Opens("110 700 300 900");
        Opens("110 60 600 5000");
    }

    [WindowFact]
    public void The_graphics_card_draws_what_the_painter_does()
    {
        SceneObject moving = null!;
        var (window, painted) = (Path.Combine(DataFolder, "window.png"), Path.Combine(DataFolder, "painted.png"));
        Assert.True(Window.Run(new() { Title = "Test" }, () =>
        {
            const string circle = "<circle cx='130' cy='90' r='50' fill='#fc6' stroke='#640' stroke-width='20'/>";
            var ring = new Sprite("Ring", $"<svg xmlns='http://www.w3.org/2000/svg' width='200' height='200'>{circle}</svg>") { Border = new(30) };
            SpriteView Show(Vector3 place, int layer = 0, SceneObject? parent = null)
            {
                var view = new SceneObject("Ring", parent) { LocalPosition = place, Layer = layer }.Add<SpriteView>();
                view.Sprite = ring;
                return view;
            }

            // Half of a mask's shape, so that a picture that lies upside down would show.
            SceneObject Masked(Vector3 place)
            {
                var mask = new SceneObject("Mask") { Position = place }.Add<Mask>();
                mask.Sprite = new("Lower half",
                    "<svg xmlns='http://www.w3.org/2000/svg' width='200' height='200'><rect y='80' width='150' height='100'/></svg>");
                return mask.Object;
            }

            var eye = new SceneObject("Camera") { Position = new(0, 0, -10) }.Add<Camera>();
            (eye.Background, eye.Layers) = (new(0.2f, 0.4f, 0.8f), 1);
            Show(new(-1, 3, 0)).Saturation = 0;
            Show(new(1, 3, 0)).Color = new(0.5f, 1, 0.5f, 0.5f);
            moving = Show(new(0, -2, 0)).Object;
            Show(new(-1, 1, 0)).Object.Angles = new(50, 0, 30);
            Show(default, parent: Masked(new(1, 1, 0)));

            var other = new SceneObject("Other camera") { Position = new(0, 50, -3) }.Add<Camera>();
            (other.Layers, other.Target, other.Background) = (2, new Picture(300, 300), new(0, 0, 0.5f));
            Show(default, 1, Masked(new(0, 50, 0)));
            var canvas = new SceneObject("Canvas").Add<Canvas>().Object;
            foreach (var (name, at) in new[] { ("Picture", -200), ("Sliced", 200) })
            {
                var rect = new SceneObject(name, canvas).Add<Rect>();
                (rect.Size, rect.AnchoredPosition) = (new(390, 300), new(at, -500));
                var image = rect.Object.Add<Image>();
                if (at < 0) image.Picture = other.Target;
                else image.Sprite = ring;
            }
            new SceneObject("Test").Add<Probe>().StartRoutine(Compare());
        }));

        using var a = SKBitmap.Decode(window);
        using var b = SKBitmap.Decode(painted);
        Assert.Equal((a.Width, a.Height), (b.Width, b.Height));
        var different = 0;
        for (var y = 0; y < a.Height; y++)
            for (var x = 0; x < a.Width; x++)
            {
                var (p, q) = (a.GetPixel(x, y), b.GetPixel(x, y));
                if (Math.Abs(p.Red - q.Red) + Math.Abs(p.Green - q.Green) + Math.Abs(p.Blue - q.Blue) > 60) different++;
            }
        // Only edges may differ a little.
        Assert.True(different < a.Width * a.Height / 1000, $"{different} pixels differ");

        IEnumerator Compare()
        {
            yield return Wait.RealSeconds(0.1);
            yield return Wait.Until(() => Rasters.Open == 0);
            // Pictures that fill a page each drive all others to another place.
            var ground = new SceneObject("Ground") { Position = new(0, 0, 1) }.Add<SpriteView>();
            for (var i = 0; i < 6; i++)
            {
                ground.Sprite = new($"Ground{i}",
                    $"<svg xmlns='http://www.w3.org/2000/svg' width='1900' height='1900'><rect width='1900' height='1900' fill='#{i}{i}{i}'/></svg>");
                yield return null;
                yield return Wait.Until(() => Rasters.Open == 0);
                yield return null;
            }
            ground.Object.Destroy();
            // Of these each leaves half a page empty, and yet no two have room on one.
            for (var i = 0; i < 5; i++)
                new SceneObject("Wide").Add<SpriteView>().Sprite =
                    new($"Wide{i}",
                        $"<svg xmlns='http://www.w3.org/2000/svg' width='1200' height='1200'><path d='M0 0h9v9h-9zM1191 1191h9v9h-9zM{i * 80 + 400} 700h60v60h-60z'/></svg>");
            yield return null;
            yield return Wait.Until(() => Rasters.Open == 0);
            // Only what changes is drawn again, and nothing may stay of what was there.
            for (var i = 0; i < 5; i++)
            {
                moving.Position += new Vector3(0.3f, 0.2f, 0);
                yield return null;
            }
            yield return null;
            yield return Wait.EndOfFrame;
            Drawing.SavePicture(window);
            Loop.HasWindow = false;
            Drawing.SavePicture(painted, SKBitmap.DecodeBounds(window).Height);
            Loop.HasWindow = true;
            Loop.Quit();
        }
    }

    [WindowFact]
    public unsafe void Keys_keep_their_order_where_frames_are_slow()
    {
        TextInput field = null!;
        Assert.True(Window.Run(new() { Title = "Test" }, () =>
        {
            field = new SceneObject("Field", new SceneObject("Canvas").Add<Canvas>().Object).Add<TextInput>();
            field.Edit();
            Type("ab");
            Strike(SDL.SDL_Keycode.SDLK_BACKSPACE);
            Strike(SDL.SDL_Keycode.SDLK_BACKSPACE);
            Type("cd");
            // All of it is marked, and gives way to what comes next.
            Strike(SDL.SDL_Keycode.SDLK_LCTRL);
            Strike(SDL.SDL_Keycode.SDLK_A);
            Strike(SDL.SDL_Keycode.SDLK_LCTRL, isDown: false);
            Type("ef");
            new SceneObject("Quit").Add<Probe>().Updated = () =>
            {
                if (Time.Frame > 14) Loop.Quit();
            };
        }));
        Assert.Equal("ef", field.Text);

        static void Type(string text)
        {
            var news = new SDL.SDL_Event { text = { type = SDL.SDL_EventType.SDL_EVENT_TEXT_INPUT, text = (byte*)Marshal.StringToCoTaskMemUTF8(text) } };
            SDL_PushEvent(&news);
        }

        static void Strike(SDL.SDL_Keycode key, bool isDown = true)
        {
            var type = isDown ? SDL.SDL_EventType.SDL_EVENT_KEY_DOWN : SDL.SDL_EventType.SDL_EVENT_KEY_UP;
            var news = new SDL.SDL_Event { key = { type = type, key = key, scancode = (SDL.SDL_Scancode)((uint)key & 511) } };
            SDL_PushEvent(&news);
        }
    }

    const int ShortClicks = 10;

    static IEnumerator LookAndClick(string file)
    {
        yield return Wait.RealSeconds(0.1);
        yield return Wait.Until(() => Rasters.Open == 0);
        yield return Wait.EndOfFrame;
        Drawing.SavePicture(file);

        using var mouse = new Mouse();
        var (left, top, width, height) = WindowPlace.Now;
        mouse.Move(left + width / 2, top + height / 2);
        yield return Wait.RealSeconds(0.1);
        for (var i = 0; i < ShortClicks; i++)
        {
            mouse.Click();
            // Two of them may come within a frame.
            if (i % 2 == 0) yield return Wait.RealSeconds(0.1);
        }
        yield return Wait.RealSeconds(0.2);
        mouse.CloseWindow();
        yield return Wait.RealSeconds(1);
        Log.Error("The window stays open");
        Loop.Quit();
    }

    /// <summary>Moves and presses the display's own mouse, as another program sees it.</summary>
    sealed unsafe class Mouse : IDisposable
    {
        readonly nint _display = XOpenDisplay(0);
        readonly nint _window = (nint)SDL_GetNumberProperty(SDL_GetWindowProperties(Window.Handle), SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0);

        public void Move(int x, int y)
        {
            XWarpPointer(_display, 0, XDefaultRootWindow(_display), 0, 0, 0, 0, x, y);
            XFlush(_display);
        }

        /// <summary>The colour that the monitor shows there.</summary>
        public uint See(int x, int y)
        {
            var picture = XGetImage(_display, XDefaultRootWindow(_display), x, y, 1, 1, -1, 2);
            var color = (uint)XGetPixel(picture, 0, 0) & 0xFFFFFF;
            XDestroyImage(picture);
            return color;
        }

        /// <summary>Over at once, as on a touch screen.</summary>
        public void Click()
        {
            XQueryPointer(_display, _window, out var root, out _, out var rootX, out var rootY, out var x, out var y, out _);
            foreach (var type in new[] { 4, 5 })
            {
                var news = new ButtonEvent
                {
                    Type = type, Display = _display, Window = _window, Root = root, X = x, Y = y, RootX = rootX, RootY = rootY, Button = 1,
                    SameScreen = 1,
                };
                XSendEvent(_display, _window, 1, 0, ref news);
            }
            XSync(_display, 0);
        }

        /// <summary>What the button in the window's corner does.</summary>
        public void CloseWindow()
        {
            var wish = new ClientEvent
            {
                Type = 33, Display = _display, Window = _window, Kind = XInternAtom(_display, "WM_PROTOCOLS", 0), Format = 32,
                Wish = XInternAtom(_display, "WM_DELETE_WINDOW", 0),
            };
            XSendEvent(_display, _window, 0, 0, ref wish);
            XSync(_display, 0);
        }

        public void Dispose() => XCloseDisplay(_display);

        [StructLayout(LayoutKind.Sequential, Size = 192)]
        struct ClientEvent
        {
            public int Type;
            public nint Serial;
            public int Sent;
            public nint Display, Window, Kind;
            public int Format;
            public nint Wish;
        }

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
        [DllImport("libX11.so.6")] static extern nint XGetImage(nint display, nint from, int x, int y, uint width, uint height, nint planes, int format);
        [DllImport("libX11.so.6")] static extern nint XGetPixel(nint picture, int x, int y);
        [DllImport("libX11.so.6")] static extern int XDestroyImage(nint picture);
        [DllImport("libX11.so.6")] static extern nint XDefaultRootWindow(nint display);
        [DllImport("libX11.so.6")] static extern int XFlush(nint display);
        [DllImport("libX11.so.6")] static extern int XSync(nint display, int discard);
        [DllImport("libX11.so.6")] static extern int XWarpPointer(nint display, nint from, nint to, int x, int y, uint width, uint height, int toX, int toY);
        [DllImport("libX11.so.6")] static extern int XSendEvent(nint display, nint window, int propagate, nint mask, ref ButtonEvent e);
        [DllImport("libX11.so.6")] static extern int XSendEvent(nint display, nint window, int propagate, nint mask, ref ClientEvent e);
        [DllImport("libX11.so.6")] static extern nint XInternAtom(nint display, string name, int onlyIfExists);
        [DllImport("libX11.so.6")]
        static extern int XQueryPointer(nint display, nint window, out nint root, out nint child, out int rootX, out int rootY, out int x, out int y,
            out uint state);
    }
}
