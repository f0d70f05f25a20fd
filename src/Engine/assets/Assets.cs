namespace Engine;

/// <summary>All that the game loads by name.</summary>
public static partial class Assets
{
    public static string Root { get; set; } = FindRoot();

    static string FindRoot()
    {
        for (var at = AppContext.BaseDirectory; at != null; at = Path.GetDirectoryName(at))
            if (Directory.Exists(Path.Combine(at, "assets"))) return Path.Combine(at, "assets");
        return "assets";
    }

    public static SceneObject? Instantiate(string name, SceneObject? parent = null) => null;

    public static Sprite? Sprite(string name) => null;

    internal static void Reset() { }
}
