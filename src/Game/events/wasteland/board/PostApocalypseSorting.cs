namespace Game;

/// <summary>Orders pictures in the wasteland by their height, so that the lower ones stand in front.</summary>
public class PostApocalypseSorting : Component
{
    /// <summary>Added to its place, for parts that belong before or behind the others.</summary>
    public int AddLayer { get; set; }

    public static int Order(float height, int add = 0) => PostApocalypseDefine.DefaultSortingValue + add - (int)((height + 200) * 50);

    public void SpriteSorting()
    {
        var order = Order(Object.Position.Y, AddLayer);
        if (Get<SortGroup>() is { } group) group.Order = order;
        else Get<Visual>()?.Order = order;
    }

    /// <summary>Everything below an object, hidden parts too.</summary>
    public static void SortAll(SceneObject thing)
    {
        foreach (var part in thing.GetAllInChildren<PostApocalypseSorting>(inactive: true)) part.SpriteSorting();
    }
}
