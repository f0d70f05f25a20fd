namespace Engine;

/// <summary>Something that the player operates. When it is off it still keeps touches from what lies below.</summary>
public abstract class Control : Component
{
    /// <summary>Its own switch. Groups above can turn it off as well.</summary>
    public bool Interactable { get; set; } = true;

    protected bool IsOn
    {
        get
        {
            if (!Interactable) return false;
            for (var up = Object; up != null; up = up.Parent)
                if (up.Get<Group>() is { Enabled: true, Interactable: false }) return false;
            return true;
        }
    }
}
