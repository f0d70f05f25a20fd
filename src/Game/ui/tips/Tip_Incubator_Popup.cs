namespace Game;

/// <summary>What the incubator does and gains with its levels.</summary>
public class Tip_Incubator_Popup() : Tip_Levels_Popup(1)
{
    protected override string Row => nameof(UI_IncubatorTipItem);

    protected override int Levels => Constants.IncubatorLevelBoostValue.Length;
}
