namespace Game;

/// <summary>Numbers of the wasteland.</summary>
public static class PostApocalypseDefine
{
    public const int PostApocalypseGroupSize = 10;
}
