namespace Game;

/// <summary>Asks whether the creature shall go into the nest.</summary>
public class SelectNestUnit_Popup : UI_Popup
{
    public void SetUnit(Unit unit) { }
}
