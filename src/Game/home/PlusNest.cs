namespace Game;

/// <summary>Stands where the next nest can be built.</summary>
public class PlusNest : Component, IHitCasting
{
    public void Hit() => UI.ShowPopupUI<NestBuild_Popup>();
}
