namespace Game;

/// <summary>One level of the incubator.</summary>
public class UI_IncubatorTipItem : UI_LevelTipItem
{
    public override void SetInfo(int level)
    {
        Show("IncubatorImage", $"Incubator_{level}");
        Write("LevelText", $"Lv{level + 1}");
        Write("BasePopulationText", $"{Constants.BaseUnitCount[level]}");
        Write("MaximumNestText", $"{Constants.IncubatorMaxEggCount[level]}");
        Write("HatchBoostText", Percent(Constants.IncubatorLevelBoostValue[level]));
        Write("GroupUnitCountText", $"{Util.SafeGet(Constants.GroupUnitCount, level)}");
    }
}
