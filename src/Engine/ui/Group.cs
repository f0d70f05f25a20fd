namespace Engine;

/// <summary>Fades or silences everything below it.</summary>
public sealed class Group : Component, IScope
{
    public float Alpha { get; set; } = 1;

    /// <summary>False lets touches through to what lies behind.</summary>
    public bool TakesTouches { get; set; } = true;

    /// <summary>False turns off all controls below.</summary>
    public bool Interactable
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            foreach (var control in Object.GetAllInChildren<Control>(true)) control.Refresh();
        }
    } = true;

    public void Apply(ref Scope scope) => scope.Alpha *= Alpha;
}
