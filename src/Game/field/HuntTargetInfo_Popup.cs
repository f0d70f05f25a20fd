namespace Game;

/// <summary>Prey, and what it yields.</summary>
public class HuntTargetInfo_Popup : UI_Popup
{
    public void SetTarget(HuntTarget target) { }
}
