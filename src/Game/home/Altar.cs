namespace Game;

/// <summary>The way to the runes.</summary>
public class Altar : Component, IHitCasting
{
    public void Hit()
    {
        if (Milestones.HasTribe()) UI.ShowPopupUI<Altar_Base_Popup>();
    }
}
