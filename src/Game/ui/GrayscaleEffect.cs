namespace Game;

/// <summary>Takes the colour out of its object and of everything below.</summary>
public class GrayscaleEffect : Component, IScope
{
    /// <summary>0 is grey, 1 all colours.</summary>
    public float Saturation { get; set; } = 1;

    public void SetSaturation(float value) => Saturation = value;

    public void Apply(ref Scope scope) => scope.Saturation *= Saturation;
}
