namespace Game;

/// <summary>Stakes and shields. Walls that stand side by side join.</summary>
public class PostApocalypseWall : PostApocalypseStructure
{
    protected override int FullHp => Stage.postApocalypseState.WallHp;

    /// <summary>Toward one of six neighbours.</summary>
    public void ShowBridge(int direction, bool isShown) => Object.Child(0)!.Child(direction)!.Active = isShown;
}
