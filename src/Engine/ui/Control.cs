namespace Engine;

/// <summary>Something that the player operates.</summary>
public abstract class Control : Component
{
    /// <summary>False still blocks what lies below, but does nothing.</summary>
    public bool Interactable { get; set; } = true;
}
