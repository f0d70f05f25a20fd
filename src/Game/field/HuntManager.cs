namespace Game;

/// <summary>Hunts: prey on the map and the groups that go after it.</summary>
public class HuntManager : Component
{
    public void Init() { }
}
