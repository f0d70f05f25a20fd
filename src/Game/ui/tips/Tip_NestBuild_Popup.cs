namespace Game;

/// <summary>How nests are built and what they gain with their levels.</summary>
public class Tip_NestBuild_Popup() : Tip_Levels_Popup(5)
{
    protected override string Row => nameof(UI_NestBuildTipItem);

    protected override int Levels => Constants.NestLevelBoostValue.Length;
}
