namespace Engine;

/// <summary>How a change is spread over its time.</summary>
public enum Ease
{
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InBack, OutBack, InOutBack,
}

public static class Eases
{
    const double Overshoot = 1.70158, OvershootBothWays = Overshoot * 1.525;

    /// <summary>How far the change has come when the share t of its time is over.</summary>
    public static double At(this Ease ease, double t)
    {
        if (ease == Ease.Linear) return t;
        var (shape, direction) = Math.DivRem((int)ease - 1, 3);
        return direction switch
        {
            0 => In(shape, t, Overshoot),
            1 => 1 - In(shape, 1 - t, Overshoot),
            _ => t < 0.5 ? In(shape, 2 * t, OvershootBothWays) / 2 : 1 - In(shape, 2 - 2 * t, OvershootBothWays) / 2,
        };
    }

    static double In(int shape, double t, double overshoot) => shape switch
    {
        0 => 1 - Math.Cos(t * Math.PI / 2),
        1 => t * t,
        2 => t * t * t,
        3 => t * t * t * t,
        4 => t * t * t * t * t,
        5 => t <= 0 ? 0 : Math.Pow(2, 10 * (t - 1)),
        6 => 1 - Math.Sqrt(Math.Max(0, 1 - t * t)),
        _ => t * t * ((overshoot + 1) * t - overshoot),
    };
}
