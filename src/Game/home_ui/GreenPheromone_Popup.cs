namespace Game;

/// <summary>Moves traits from one creature to another.</summary>
public class GreenPheromone_Popup : UI_Popup
{
    public void SetUnit(Unit unit) { }
}
