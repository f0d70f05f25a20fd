namespace Game;

/// <summary>Prey on the map.</summary>
public class HuntTarget : Component, IHitCasting
{
    public int TargetIndex { get; private set; }

    /// <summary>A group of the player is after it.</summary>
    public bool IsTargeting => Me.Map.HuntingData.Any(hunt => hunt.TargetIndex == TargetIndex);

    public void Hit()
    {
        if (IsTargeting) UI.ShowTextNotify("noti_text_9");
        else UI.ShowPopupUI<HuntTargetInfo_Popup>()?.SetTarget(this);
    }
}
