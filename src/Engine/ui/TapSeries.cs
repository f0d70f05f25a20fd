namespace Engine;

/// <summary>Where a finger taps, on which screen (none in the world), and whether that is the ground beside a sheet, which leads out of it.</summary>
readonly record struct Tap(Vector2 At, Canvas? Screen, bool IsWayOut);

/// <summary>
/// Taps that follow one another at one place. The hand is faster than the eye: what has come up there since the last tap, or has
/// come to light, is not what the next one is meant for.
/// </summary>
static class TapSeries
{
    /// <summary>Seconds in which two taps may be meant as one.</summary>
    internal const double DoubleTap = 0.4;

    /// <summary>Seconds until a hand sees what has come to light, and until one that has tapped one thing after another sees that there is no more.</summary>
    const double Surprise = 0.8, Habit = 1.5;

    static readonly HashSet<Canvas?> Screens = [];
    static double _tappedAt;
    static int _length;
    static Tap _last;

    /// <summary>Something was tapped just now, other than the way out: whoever taps that again and again wants to leave.</summary>
    internal static bool IsSecondTap => !_last.IsWayOut && Time.RealNow - _tappedAt <= DoubleTap;

    /// <summary>The tap that begins now would be meant for what is gone, or covered.</summary>
    internal static bool IsLeftOver(Tap tap)
    {
        if (tap.Screen == _last.Screen || tap.IsWayOut && _last.IsWayOut || !IsHere(tap)) return false;
        var seconds = GoesOn(tap.Screen) ? DoubleTap
            : _length > 1 ? Habit
            // Whoever has closed a sheet by a tap beside it has seen what lies there.
            : _last.IsWayOut ? DoubleTap
            : Surprise;
        return Time.RealNow - _tappedAt <= seconds;
    }

    /// <summary>Whoever taps on has not seen yet that there is nothing more.</summary>
    internal static void AddLeftOver() => _length++;

    internal static void Add(Tap tap)
    {
        if (!IsHere(tap) || !GoesOn(tap.Screen))
        {
            Screens.Clear();
            _length = 0;
        }
        Screens.Add(tap.Screen);
        (_last, _tappedAt, _length) = (tap, Time.RealNow, _length + 1);
    }

    static bool IsHere(Tap tap) => Vector2.Distance(_last.At, tap.At) <= Touches.DragDistance;

    /// <summary>The series has been there, or it has come up since the last tap. Anything else lay behind.</summary>
    static bool GoesOn(Canvas? screen) => Screens.Contains(screen) || screen?.Since >= _tappedAt;

    internal static void Reset()
    {
        Screens.Clear();
        (_last, _length, _tappedAt) = (default, 0, double.NegativeInfinity);
    }
}
