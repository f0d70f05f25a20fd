namespace Game;

/// <summary>How many pheromones a revival takes, and how likely it succeeds.</summary>
public class LostMutation_PheromoneValue_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, ShopBtn, TipBtn }
    public enum Images { TouchGuard }
    public enum Texts { CurrentValueText, ResultPercentText, NeedValueText }

    const int EggPassTab = 2, ComesLater = 2;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ShopBtn).AddButtonEvent(() =>
        {
            if (Me.PlayPhase >= UserPlayPhase.AFTER_HATCH60_SHOP) UI.ShowPopupUI<IAP_NormalShop_Popup>().FirstShowPopup(EggPassTab);
            else UI.ShowPopupUI<TextNoti_Popup>().SetStringType(ComesLater, isAutoClose: true);
        });
    }

    public void Setting(int required, string perecnt)
    {
        GetTextMesh(Texts.ResultPercentText).Say("lost_mutation_success_rate", perecnt);
        GetTextMesh(Texts.NeedValueText).Text = $"{required}";
        GetTextMesh(Texts.CurrentValueText).Text = $"{Me.GetItem(Define.ItemType.Pheromone)}";
    }
}
