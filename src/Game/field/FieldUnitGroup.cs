namespace Game;

/// <summary>Creatures on their way through the field.</summary>
public abstract class FieldUnitGroup : Component, IHitCasting
{
    public int CastOrder => 0;

    public abstract void ShowReturnPopup();
}
