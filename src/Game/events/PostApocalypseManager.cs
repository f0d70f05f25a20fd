namespace Game;

/// <summary>The wasteland's stages.</summary>
public class PostApocalypseManager : Component
{
    public void Init() { }
}
