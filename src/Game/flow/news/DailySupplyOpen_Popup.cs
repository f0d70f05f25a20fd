namespace Game;

/// <summary>The supply crate has come.</summary>
public class DailySupplyOpen_Popup : FeatureOpen_Popup
{
    protected override void Visit() => UI.ShowPopupUI<DailySupply_Popup>();
}
