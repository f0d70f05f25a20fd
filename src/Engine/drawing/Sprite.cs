namespace Engine;

/// <summary>A picture that can be drawn, alone or as one of many.</summary>
public sealed partial class Sprite
{
    public string Name { get; init; } = "";

    /// <summary>In its own pixels.</summary>
    public Vector2 Size { get; init; }

    public float PixelsPerUnit { get; init; } = 100;

    /// <summary>As a share of the size.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>What stays unstretched at each side.</summary>
    public Padding Border { get; init; }
}
