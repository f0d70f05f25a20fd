namespace Game;

/// <summary>The second boost, with pheromone on top, for those who have just bought the first.</summary>
/// <param name="bought">The boost that the player has.</param>
/// <param name="infos">By length, like the products.</param>
public abstract class CombiPopup(Define.ItemType bought, string[] infos, string[] products) : UI_Popup
{
    public enum Buttons { Item1Btn }
    public enum Texts { TitleText, InfoText1, PheromoneText, PriceText, SailText, TimerText }

    static readonly string[] _titleTextKeys = ["hr24_promotion", "days7_promotion", "everlast_promotion"];
    static readonly string[] _pheromoneTexts = ["25", "75", "250"];
    static readonly string[] _sailTexts = ["200%", "333%", "4000%"];

    public override void Init()
    {
        base.Init();
        if (Services.Fever.CombiData is not { } offer) return;
        var length = offer.DayLength;
        GetTextMesh(Texts.TitleText).Say(_titleTextKeys[length]);
        GetTextMesh(Texts.InfoText1).Say(infos[length]);
        GetTextMesh(Texts.PriceText).Text = TextUtils.GetProductLocalPrice(products[length]);
        GetTextMesh(Texts.PheromoneText).Text = _pheromoneTexts[length];
        GetTextMesh(Texts.SailText).Text = _sailTexts[length];
        GetButton(Buttons.Item1Btn).AddButtonEvent_IAP(() => Buy(CombiOffers.OpenerOf(offer), products[length]), products[length]);
        Timer();
        this.SetListener(GameObserverType.Game.TIMER, Timer);
    }

    void Timer()
    {
        var offer = Services.Fever.CombiData;
        GetTextMesh(Texts.TimerText).Object.Parent!.Active = offer != null;
        if (offer != null) GetTextMesh(Texts.TimerText).Text = Util.ToTimerTextFormat(Math.Max(0, CombiOffers.GetCombiTime(offer)));
    }

    void Buy(string opener, string product)
    {
        if (Me.IapRewardDatas.Exists(mail => mail.Key == opener))
        {
            UI.ShowToast(Words.GetDynamicText("fever_combi_notice", Words.GetText($"{bought}".ToLowerInvariant())));
            return;
        }
        Managers.Global.Data.AddAfterPurchaseAction(() =>
        {
            if (IsAlive) GetButton(Buttons.Item1Btn).Object.Active = false;
        });
        Managers.PurchaseProduct(product);
    }
}

public class IAP_Combi_MutationRate_Popup() : CombiPopup(Define.ItemType.CoolTimeFever,
    ["mr_24h_promotion_info", "mr_7d_promotion_info", "mr_ever_promotion_info"],
    ["zorvik_1dayfever_combination_mr_ph25", "zorvik_7day_fever_combination_mr_ph75", "zorvik_everlastfever_combination_mr_ph250"]);

public class IAP_Combi_Cooltime_Popup() : CombiPopup(Define.ItemType.MutationRateFever,
    ["ct_24h_promotion_info", "ct_7d_promotion_info", "ct_ever_promotion_info"],
    ["zorvik_1dayfever_combination_ct_ph25", "zorvik_7day_fever_combination_ct_ph75", "zorvik_everlastfever_combination_ct_ph250"]);
