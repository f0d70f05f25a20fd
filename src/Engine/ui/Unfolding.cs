namespace Engine;

/// <summary>Lies in front of its screen for a moment, as a question does. The Escape key leaves it as a tap beside it would.</summary>
public sealed class Unfolding : Component
{
    /// <summary>Its own button, unless set.</summary>
    public Button? WayOut { get; set; }

    protected internal override void OnEnable()
    {
        Unfolded.Add(Object, Object, Leave);
        LastTap.Change();
    }

    protected internal override void OnDisable() => LastTap.Change();

    void Leave()
    {
        if ((WayOut ?? Get<Button>()) is { Interactable: true, Object.IsActive: true } way) way.Click();
    }
}
