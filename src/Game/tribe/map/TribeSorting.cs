namespace Game;

/// <summary>Orders pictures on the tribe map by their height, so that the lower ones stand in front.</summary>
public class TribeSorting : Component
{
    /// <summary>Names, bars and all that flies lie over everything that stands.</summary>
    public const int Above = 20000;

    /// <summary>Below the highest thing that can stand on a field. Ways and rings lie a little over it.</summary>
    public const int Ground = -70000;

    /// <summary>Added to its place, for parts that belong before or behind the others.</summary>
    public int AddLayer { get; set; }

    /// <summary>Makes up for the row of the loaded field: pictures of all fields use the same orders.</summary>
    public static float TribeLayer() =>
        TribeDefine.TribeMapVerticalDistance * ((Services.TribeField.FieldIndex - 1) / TribeFieldManager.GridSize) + 200;

    public static int Order(float height, int add = 0) => TribeDefine.TribeDefaultSortingValue + add - (int)((height + TribeLayer()) * 50);

    public void SpriteSorting()
    {
        var order = Order(Object.Position.Y, AddLayer);
        if (Get<SortGroup>() is { } group) group.Order = order;
        else Get<Visual>()?.Order = order;
    }

    /// <summary>What stands on the map is seen from afar, its names and rings only from near.</summary>
    public static void Layer(SceneObject thing)
    {
        thing.SetLayer("TribeLayer3");
        foreach (var label in thing.GetAllInChildren<Label>(inactive: true)) label.Object.SetLayer("TribeLayer4");
        thing.GetInChildren<Sprite_TribeSymbol>(inactive: true)?.Object.SetLayer("TribeLayer4");
    }

    /// <summary>Everything below an object, hidden parts too.</summary>
    public static void InitAllTribeSortings(SceneObject thing)
    {
        foreach (var part in thing.GetAllInChildren<TribeSorting>(inactive: true)) part.SpriteSorting();
    }
}
