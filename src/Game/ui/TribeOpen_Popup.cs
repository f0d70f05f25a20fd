namespace Game;

/// <summary>The tribes have opened.</summary>
public class TribeOpen_Popup : FeatureOpen_Popup
{
    protected override void Visit() => PressAtHome("TribeInfoBtn");
}
