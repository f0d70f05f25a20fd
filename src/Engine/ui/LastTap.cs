namespace Engine;

/// <summary>
/// The hand is faster than the eye. What has come up at the place of the last tap, or to light there, takes none before the player can
/// have seen it; only whoever has tapped a way out knows what lies behind. A tap that comes too soon counts for nothing, so that nobody
/// waits longer by trying again.
/// </summary>
static class LastTap
{
    /// <summary>Seconds in which two taps may be meant as one.</summary>
    const double DoubleTap = 0.15;

    /// <summary>Where frames are slow, the eye needs a few of them.</summary>
    const int Pictures = 5;

    static readonly Vector2 Nowhere = new(float.NegativeInfinity);

    static Vector2 _place = Nowhere;
    static bool _ledOut, _wasLastWord;

    /// <summary>
    /// What it was meant for, until that has been answered. Of two controls with one name, as in the rows of a list, one is as good
    /// as the other.
    /// </summary>
    static (SceneObject? Screen, string? Control)? _meant;

    /// <summary>The screen that lies there now.</summary>
    static SceneObject? _there;
    static bool _hasChange;

    /// <summary>Since when what is there can be seen. A frame that has done something shows it late, so the next one counts.</summary>
    static (double Time, int Frame)? _shown;

    internal static void Set(PointerTouch touch, SceneObject? clicker)
    {
        (_place, _ledOut, _there, _shown) = (touch.Start, LeadsOut(clicker), ScreenOf(touch.Target), null);
        _wasLastWord = clicker?.Get<Button>() is { IsLastWord: true };
        _meant = (_there, clicker?.Name);
    }

    /// <summary>It has been answered. Its second half has no meaning of its own.</summary>
    internal static void Answer() => (_meant, _shown) = (null, null);

    internal static void LeaveByKey() => (_place, _ledOut) = (Nowhere, true);

    /// <summary>A screen has come up or gone, or a question within one.</summary>
    internal static void Change() => _hasChange = true;

    /// <summary>Once a frame, before the next touch.</summary>
    internal static void Look()
    {
        if (_hasChange && !_ledOut && ScreenOf(Touches.TopAt(_place)) is var there && there != _there) (_there, _shown) = (there, null);
        _hasChange = false;
        _shown ??= (Time.RealNow, Time.Frame);
    }

    /// <summary>The touch goes down where the last one did, or before what that one has done can be seen, and meets something else.</summary>
    internal static bool Misleads(PointerTouch touch, SceneObject? clicker)
    {
        if (_shown is not { } shown || (ScreenOf(touch.Target), clicker?.Name) == _meant) return false;
        var seen = Input.PressedAt - shown.Time;
        if (_ledOut) return IsHere(touch) && seen <= DoubleTap;
        return seen < 0 && !_wasLastWord || IsHere(touch) && (seen <= Touches.Reaction || Time.Frame - shown.Frame < Pictures);
    }

    static bool IsHere(PointerTouch touch) => Vector2.Distance(_place, touch.Start) <= Touches.DragDistance;

    static bool LeadsOut(SceneObject? clicker) =>
        clicker != null && (clicker.Get<TapRelay>() != null || clicker.Get<Unfolding>() != null || clicker.Get<Button>() is { IsWayOut: true });

    /// <summary>The one on which a thing lies, or the question within it. None in the world.</summary>
    static SceneObject? ScreenOf(SceneObject? thing)
    {
        while (thing != null && thing.Get<Unfolding>() == null && thing.Get<Canvas>() is not { IsApart: true }) thing = thing.Parent;
        return thing;
    }

    internal static void Reset() => (_place, _shown) = (Nowhere, null);
}
