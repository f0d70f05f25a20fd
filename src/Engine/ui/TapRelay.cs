namespace Engine;

/// <summary>A tap on the object itself counts as a tap on a button elsewhere.</summary>
public sealed class TapRelay : Component
{
    /// <summary>The second half of a double tap does not close what the first half has opened.</summary>
    const double DoubleTap = 0.4;

    double _shownAt;

    public Button? To { get; set; }

    protected internal override void OnCreate() => Object.GetOrAdd<TouchHandler>().Clicked += touch =>
    {
        if (touch.Target == Object && To is { Interactable: true } && Time.RealNow - _shownAt > DoubleTap) To.Click();
    };

    protected internal override void OnEnable() => _shownAt = Time.RealNow;
}
