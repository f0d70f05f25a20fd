namespace Engine;

/// <summary>Finds what a finger touches and tells its handler.</summary>
public static class Touches
{
    public static bool PointerOverUi => false;

    /// <summary>Everything that takes touches at a point of the screen, front to back; on one canvas or on all.</summary>
    public static IReadOnlyList<SceneObject> HitsAt(Vector2 screen, Canvas? canvas = null) => [];
}
