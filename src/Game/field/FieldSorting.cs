namespace Game;

/// <summary>Orders the pictures below it by their height, so that the lower ones stand in front.</summary>
public class FieldSorting : Component, IDesignTool
{
    /// <summary>Lifts the lowest place of the map above 0.</summary>
    const int Lift = 500;

    public void Arrange()
    {
        foreach (var sprite in Object.GetAllInChildren<SpriteView>(inactive: true))
            if (sprite.Object != Object) sprite.Order = Define.FieldDefaultSortingValue - (int)((sprite.Object.Position.Y + Lift) * 100);
    }
}
