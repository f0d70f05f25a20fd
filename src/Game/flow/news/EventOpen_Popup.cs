namespace Game;

/// <summary>The events have opened.</summary>
public class EventOpen_Popup : FeatureOpen_Popup
{
    protected override void Visit() => PressAtHome(UI_GameScene_Home.Buttons.EventScheduleBtn);
}
