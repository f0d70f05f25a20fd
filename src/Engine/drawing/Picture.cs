namespace Engine;

/// <summary>A picture that a camera draws.</summary>
public sealed partial class Picture;
