namespace Engine;

/// <summary>Touches the screen in place of a player, through the same hit tests, and lets the frames pass that this takes.</summary>
public static class Finger
{
    const double Frame = 1 / 60d;

    /// <summary>Taps the middle of a control, as soon as nothing moves there. False when something else lies in front of it, or did a moment ago.</summary>
    public static bool Tap(SceneObject control)
    {
        var point = PointOf(control);
        Press(point);
        while (Input.IsWaiting) Loop.Step(Frame);
        // A control that moved away under the finger takes no click.
        var arrived = Touches.Target?.IsBelow(control) == true && Touches.TopAt(point)?.IsBelow(control) == true && !Touches.IsLeftOver;
        Release();
        return arrived;
    }

    public static bool Tap(string name) =>
        Tap(SceneObject.Find(name) ?? throw new ArgumentException($"Nothing shown is called '{name}'"));

    public static void Tap(Vector2 screen)
    {
        Press(screen);
        Release();
    }

    public static void Press(SceneObject control) => Press(PointOf(control));

    public static void Press(Vector2 screen)
    {
        Input.Press(screen);
        Loop.Step(Frame);
    }

    public static void Move(Vector2 screen)
    {
        Input.Move(screen);
        Loop.Step(Frame);
    }

    public static void Release()
    {
        Input.Release();
        Loop.Step(Frame);
    }

    /// <summary>Presses, moves evenly and releases without a halt, so that a scroll view glides on.</summary>
    public static void Drag(Vector2 from, Vector2 to, double seconds)
    {
        Press(from);
        var frames = Math.Max(1, (int)Math.Round(seconds / Frame));
        for (var i = 1; i <= frames; i++) Move(Vector2.Lerp(from, to, (float)i / frames));
        Release();
    }

    public static void DragBy(SceneObject control, Vector2 way, double seconds) =>
        Drag(PointOf(control), PointOf(control) + way, seconds);

    /// <summary>The middle of a control, or the place of an object in the world, on the screen.</summary>
    public static Vector2 PointOf(SceneObject thing)
    {
        if (thing.Rect is { } rect && thing.GetInParent<Canvas>() != null)
        {
            var middle = thing.ToWorld(new Vector3((rect.Min + rect.Max) / 2, 0));
            return new Vector2(middle.X, middle.Y);
        }
        return Camera.Main?.WorldToScreen(thing.Position)
            ?? throw new InvalidOperationException($"{thing} lies on no canvas, and no camera shows it");
    }
}
