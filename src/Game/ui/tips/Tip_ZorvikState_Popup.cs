namespace Game;

/// <summary>What the signs beside a creature mean.</summary>
public class Tip_ZorvikState_Popup() : Tip_Popup(0)
{
    protected override void OnRewarded()
    {
        UI.AllUnit?.CheckTipReddot();
        UI.UnitChoose?.CheckTipReddot();
    }
}
