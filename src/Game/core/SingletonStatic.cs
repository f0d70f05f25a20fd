namespace Game;

/// <summary>The object that carries everything that lives as long as the program.</summary>
public static class SingletonParent
{
    static SceneObject? parent;

    public static SceneObject Parent
    {
        get
        {
            if (parent is { IsAlive: true }) return parent;
            parent = new SceneObject("@Managers");
            Scenes.Keep(parent);
            return parent;
        }
    }
}

/// <summary>A component of which there is one in the program, created on first use.</summary>
public abstract class SingletonStatic<T> : Component where T : SingletonStatic<T>, new()
{
    static T? instance;

    public static T Instance => InstanceExist ? instance! : instance = SingletonParent.Parent.Add<T>();

    public static bool InstanceExist => instance is { IsAlive: true };
}

/// <summary>A component of which a scene holds one; it is found, never created.</summary>
public abstract class SingletonInstance<T> : Component where T : SingletonInstance<T>
{
    static T? instance;

    public static T? Instance => instance is { IsAlive: true }
        ? instance
        : instance = Scenes.Roots.Select(root => root.GetInChildren<T>(inactive: true)).FirstOrDefault(found => found != null);
}
