namespace Game;

/// <summary>Numbers of the wasteland.</summary>
public static class PostApocalypseDefine
{
    public const int PostApocalypseGroupSize = 10;

    /// <summary>Beyond it there are no more golden claws to win.</summary>
    public const int MaxStage = 50;
}
