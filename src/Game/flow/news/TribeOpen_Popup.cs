namespace Game;

/// <summary>The tribes have opened.</summary>
public class TribeOpen_Popup : FeatureOpen_Popup
{
    protected override void Visit() => PressAtHome(UI_GameScene_Home.Buttons.TribeInfoBtn);
}
