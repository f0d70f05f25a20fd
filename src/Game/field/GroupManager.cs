namespace Game;

/// <summary>Groups of creatures on their way.</summary>
public class GroupManager : Component
{
    public void Init() { }
}
