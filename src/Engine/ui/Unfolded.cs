namespace Engine;

/// <summary>Lists and small panels that have opened out of a screen for a moment. The Escape key closes them before it leaves the screen.</summary>
public static class Unfolded
{
    static readonly List<(SceneObject From, SceneObject Thing, Action Close)> Open = [];

    public static void Add(SceneObject from, SceneObject thing, Action close)
    {
        Forget(thing);
        Open.Add((from, thing, close));
    }

    /// <summary>Closes what opened last, on this screen or on any. False when nothing is open there.</summary>
    public static bool CloseLast(SceneObject? screen)
    {
        Forget(null);
        if (Open.FindLast(open => screen == null || open.From.IsBelow(screen)) is not { Close: { } close } last) return false;
        Forget(last.Thing);
        close();
        return true;
    }

    static void Forget(SceneObject? thing) => Open.RemoveAll(open => open.Thing == thing || !open.Thing.IsActive);

    internal static void Reset() => Open.Clear();
}
