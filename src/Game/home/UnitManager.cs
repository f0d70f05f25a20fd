namespace Game;

/// <summary>The creatures at home.</summary>
public class UnitManager : Component
{
    public void Init() { }
}
