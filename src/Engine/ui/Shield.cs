namespace Engine;

/// <summary>
/// Makes its object hold fingers off for a while. A finger that was down already when it came up ends what it has begun:
/// the player cannot know that something else got in between.
/// </summary>
public sealed class Shield : Component
{
    PointerTouch? _during;

    /// <summary>Came up after the finger that is just leaving.</summary>
    internal bool IsLate => _during != null && _during == Touches.Current;

    protected internal override void OnEnable() => _during = Touches.Current;
}
