using System.Collections;
using System.Diagnostics;
using System.Runtime.InteropServices;
using Engine;
using Raylib_cs;

namespace Benchmarks;

/// <summary>Frames in a real window, beside what Raylib's own sprite call manages in the same run.</summary>
static class OnScreen
{
    const int Sprites = 10_000;

    internal sealed class Runner : Component
    {
        readonly Camera _backdrop = new SceneObject("Backdrop").Add<Camera>();

        internal double Rate { get; private set; }

        protected override void OnCreate() => (_backdrop.Order, _backdrop.Layers) = (-100, 0);

        static TimeSpan Worked => Process.GetCurrentProcess().TotalProcessorTime;

        /// <summary>Draws for some seconds as many frames as it can. On a busy machine only the processor time of each means anything.</summary>
        internal IEnumerator Count(string? name = null, Action? extra = null)
        {
            // The first frames draw and upload the pictures.
            yield return Wait.RealSeconds(Measure.Repeats < 10 ? 1 : 3);
            var seconds = Measure.Repeats < 10 ? 1 : 4;
            var (frames, started, worked) = (0, Stopwatch.GetTimestamp(), Worked);
            while (Stopwatch.GetElapsedTime(started).TotalSeconds < seconds)
            {
                yield return Wait.EndOfFrame;
                extra?.Invoke();
                // Or what stands still would not be drawn again.
                _backdrop.Background = new(0, 0, frames++ % 2 * 0.01f);
            }
            Rate = frames / Stopwatch.GetElapsedTime(started).TotalSeconds;
            if (name != null)
                Measure.Above($"{name}, {(Worked - worked).TotalMilliseconds / frames:F0} ms of processor time each", Rate, 60, "frames a second");
        }
    }

    /// <summary>Says so calmly when no window can open here.</summary>
    internal static void Run()
    {
        if (!Run(() => { }, Draw)) Console.WriteLine("window: not measured, since there is no display | - | - | -");
        else
        {
            FullHome.RunInWindow();
            FullField.RunInWindow();
            FullTribeMap.RunInWindow();
            Visits.Run();
        }
    }

    /// <summary>Opens a window, prepares it, and closes it when the steps are done.</summary>
    internal static bool Run(Action prepare, Func<Runner, IEnumerator> steps)
    {
        Loop.Reset();
        return Window.Run(new() { Title = "Benchmarks" }, () =>
        {
            prepare();
            var runner = new SceneObject("Runner").Add<Runner>();
            runner.StartRoutine(ThenQuit(runner, steps));
        });
    }

    static IEnumerator ThenQuit(Runner runner, Func<Runner, IEnumerator> steps)
    {
        Time.TargetRate = 0;
        yield return runner.StartRoutine(steps(runner));
        Loop.Quit();
    }

    /// <summary>In our window, which is one wide and one high for it.</summary>
    static unsafe void LetRaylibDraw()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Rlgl.LoadExtensions((void*)NativeLibrary.GetExport(NativeLibrary.Load("SDL3", typeof(SDL.SDL3).Assembly, null), "SDL_GL_GetProcAddress"));
        Rlgl.GlInit(1, 1);
        Rlgl.Ortho(0, 1, 1, 0, 0, 1);
    }

    static IEnumerator Draw(Runner runner)
    {
        LetRaylibDraw();
        // A game has many pictures and sorting mixes them, so neighbours hardly ever show the same one.
        var pictures = new string[] { "#f66", "#fa6", "#fe6", "#6f6", "#6fe", "#6af", "#66f", "#f6f" };
        var textures = pictures.Select(p => Raylib.LoadTextureFromImage(Raylib.GenImageColor(16, 16, Raylib_cs.Color.White))).ToArray();
        foreach (var texture in textures) Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
        var size = new Vector2(1 / 100f);
        IEnumerator Theirs(int kinds) => runner.Count(extra: () =>
        {
            for (var i = 0; i < Sprites; i++)
                Raylib.DrawTexturePro(textures[i % kinds], new(0, 0, 16, 16), new(i % 100 * size.X, i / 100 * size.Y, size.X, size.Y), default, 0,
                    Raylib_cs.Color.White);
            Rlgl.DrawRenderBatchActive();
        });
        yield return Theirs(1);
        var withOne = runner.Rate;
        yield return Theirs(textures.Length);
        var withMany = runner.Rate;

        var board = new SceneObject("Board");
        board.Add<BoardView>();
        var sprites = pictures.Select(p =>
            new Sprite("Square", $"<svg xmlns='http://www.w3.org/2000/svg' width='16' height='16'><rect width='16' height='16' fill='{p}'/></svg>")
            {
                PixelsPerUnit = 16,
            }).ToArray();
        var camera = new SceneObject("Camera") { Position = new(0, 0, -100 / 2 / MathF.Tan(MathF.PI / 6)) };
        camera.Add<Camera>();
        var aspect = Screen.Width / Screen.Height;
        for (var i = 0; i < Sprites; i++)
        {
            var tile = new SceneObject("Tile", board) { LocalPosition = new((i % 100 - 50) * aspect, i / 100 - 50, 0), LocalScale = new(aspect, 1, 1) };
            tile.Add<SpriteView>().Sprite = sprites[i % sprites.Length];
        }
        yield return runner.Count();
        Measure.Above("window: 10,000 sprites of eight pictures against Raylib's own call", runner.Rate / withMany, 1, "times");
        Measure.Above("window: the same against Raylib's own call with a single picture", runner.Rate / withOne, 1, "times");
        board.Destroy();
        camera.Destroy();

        var (eye, map, _) = Board.Build();
        yield return runner.Count("window: board of 10,000 tiles with outlines");
        eye.Object.Destroy();
        map.Destroy();

        Rigs.Build(200);
        yield return runner.Count("window: 200 rigs");
    }
}
