namespace Game;

/// <summary>One level of a nest.</summary>
public class UI_NestBuildTipItem : UI_LevelTipItem
{
    public override void SetInfo(int level)
    {
        Show("NestImage", $"Nest_{level}");
        Write("LevelText", $"Lv{level + 1}");
        Write("BoostValueText", Percent(Constants.NestLevelBoostValue[level]));
    }
}
