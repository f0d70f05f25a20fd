namespace Game;

/// <summary>What the relics are, the way to the one on this field, and to the season's ranking.</summary>
public class Relic_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, RankRewardBtn, GoBtn }
    public enum Images { TouchGuard }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.RankRewardBtn).AddButtonEvent(ShowRewardPopup);
        GetButton(Buttons.GoBtn).AddButtonEvent(GoThere);
    }

    public override void Init()
    {
        base.Init();
        Part("Here").Active = OnField != null;
    }

    static PointTower? OnField => Services.Game.PlayType == Define.PlayType.Tribe ? Services.TribeBuild.All<PointTower>().FirstOrDefault() : null;

    void GoThere()
    {
        if (OnField is { } relic) Services.TribeInput.CamFollowTarget(relic.Object.Position);
        Exit();
    }

    static void ShowRewardPopup() => UI.ShowPopupUI<TribeSeason_Ranking_Popup>();
}
