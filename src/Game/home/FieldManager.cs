namespace Game;

/// <summary>The scenery of the field.</summary>
public class FieldManager : Component
{
    public void Init() { }
}
