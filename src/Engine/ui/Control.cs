namespace Engine;

/// <summary>Something that the player operates. When it is off it still keeps touches from what lies below.</summary>
public abstract class Control : Visual
{
    /// <summary>Its own switch. Groups above can turn it off as well.</summary>
    public bool Interactable
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (Created) Refresh();
        }
    } = true;

    /// <summary>Whether it can be operated now.</summary>
    protected internal bool IsOn
    {
        get
        {
            if (!Interactable) return false;
            for (var up = Object; up != null; up = up.Parent)
                if (up.Get<Group>() is { Enabled: true, Interactable: false }) return false;
            return true;
        }
    }

    protected internal override void Draw(QuadList quads) { }

    /// <summary>Shows the state that it is in.</summary>
    internal virtual void Refresh() { }

    /// <summary>Tells all listeners of a new value, unless one of them has changed it again: then they know already.</summary>
    protected void Tell<T>(Action<T>? listeners, T value, Func<T> present)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            if (!EqualityComparer<T>.Default.Equals(present(), value)) return;
            Guard.Run(() => listener(value), this);
        }
    }
}
