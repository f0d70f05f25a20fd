namespace Game;

/// <summary>The way to the relic of the tribe.</summary>
public class Relic : Component, IHitCasting
{
    public void Hit()
    {
        if (Milestones.HasTribe()) UI.ShowPopupUI<Relic_Popup>();
    }
}
