namespace Game;

/// <summary>What the tribe builds.</summary>
public class TribeBuildManager : Component
{
    public void Init() { }
}
