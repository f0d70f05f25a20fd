namespace Game;

/// <summary>Creatures on their way through the field.</summary>
public abstract class FieldUnitGroup : Component, IHitCasting
{
    public abstract void ShowReturnPopup();

    public void Hit() => ShowReturnPopup();
}
