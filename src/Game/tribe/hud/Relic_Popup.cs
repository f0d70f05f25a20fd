namespace Game;

/// <summary>What the relics are, and the way to the season's ranking.</summary>
public class Relic_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, RankRewardBtn }
    public enum Images { TouchGuard }

    const string Ranking = "TribeSeason_Ranking_Popup";

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.RankRewardBtn).AddButtonEvent(ShowRewardPopup);
        GetButton(Buttons.RankRewardBtn).Object.Active = Assets.HasTemplate(Ranking);
    }

    static void ShowRewardPopup() => UI.ShowPopupUI<UI_Popup>(Ranking);
}
