namespace Game;

/// <summary>What the relics are, and the way to the season's ranking.</summary>
public class Relic_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, RankRewardBtn }
    public enum Images { TouchGuard }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.RankRewardBtn).AddButtonEvent(ShowRewardPopup);
    }

    static void ShowRewardPopup() => UI.ShowPopupUI<TribeSeason_Ranking_Popup>();
}
