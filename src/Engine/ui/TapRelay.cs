namespace Engine;

/// <summary>A tap on the object itself counts as a tap on a button elsewhere.</summary>
public sealed class TapRelay : Component
{
    public Button? To { get; set; }

    protected internal override void OnCreate() => Object.GetOrAdd<TouchHandler>().Clicked += touch =>
    {
        if (touch.Target == Object && To is { Interactable: true }) To.Click();
    };
}
