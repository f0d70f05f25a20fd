namespace Engine;

/// <summary>A tap on the object itself counts as a tap on a button elsewhere.</summary>
public sealed class TapRelay : Component
{
    /// <summary>Seconds in which a tap is still meant for what lay there before.</summary>
    const double Rest = 0.25;

    double _shownAt;

    public Button? To { get; set; }

    protected internal override void OnCreate() => Object.GetOrAdd<TouchHandler>().Clicked += touch =>
    {
        if (touch.Target == Object && To is { Interactable: true, Object.IsActive: true } && Input.PressedAt - _shownAt > Rest) To.Click();
    };

    protected internal override void OnEnable() => _shownAt = Time.RealNow;
}
