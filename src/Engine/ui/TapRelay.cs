namespace Engine;

/// <summary>A tap on the object itself counts as a tap on a button elsewhere.</summary>
public sealed class TapRelay : Component
{
    /// <summary>The second half of a double tap closes neither what the first half has opened nor what its button stood in.</summary>
    const double DoubleTap = 0.4;

    double _shownAt;

    static bool IsSecondTap => Time.RealNow - Touches.LastClick <= DoubleTap;

    public Button? To { get; set; }

    protected internal override void OnCreate() => Object.GetOrAdd<TouchHandler>().Clicked += touch =>
    {
        if (touch.Target == Object && To is { Interactable: true } && !IsSecondTap && Time.RealNow - _shownAt > DoubleTap) To.Click();
    };

    protected internal override void OnEnable() => _shownAt = Time.RealNow;
}
