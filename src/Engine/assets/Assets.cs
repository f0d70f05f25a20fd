namespace Engine;

/// <summary>All that the game loads by name.</summary>
public static partial class Assets
{
    public static SceneObject? Instantiate(string name, SceneObject? parent = null) => null;

    internal static void Reset() { }
}
