namespace Game;

/// <summary>More mutations. The first hour is a gift.</summary>
public class IAP_MutationFever_Popup() : BoostPage("zorvik_1dayfever_mutationrate", "zorvik_7day_fever_mutationrate", "zorvik_everlastfever_mutationrate_new")
{
    public new enum Buttons { FreeBtn }
    public enum Texts { FreeTimeText, FreeInfoText }

    const Define.FreePromotionType Gift = Define.FreePromotionType.MutationFever1Hour;

    protected override bool CanBuy(int item) =>
        !Me.Fever.IsMutationRateFever_Ever && !HasBought("zorvik_everlastfever_mutationrate_new", "zorvik_everlastfever_combination_mr_ph250");

    protected override bool OffersMore(int length)
    {
        if (!IsExistCombiData(CombiOffers.CoolTimeBought, length)) return false;
        UI.ShowPopupUI<IAP_Combi_MutationRate_Popup>();
        return true;
    }

    public override void FirstSetting()
    {
        base.FirstSetting();
        var hour = Words.GetDynamicText("time_hour", "1");
        GetTextMesh(Texts.FreeTimeText).Say("time_hour", "1");
        GetTextMesh(Texts.FreeInfoText).Say("mr_shop_info", hour);
        GetButton(Buttons.FreeBtn).AddButtonEvent(() => Api.ClaimFreePromotionReward(Gift).OnResult((ok, _) =>
        {
            if (ok && IsAlive) RefreshFree();
        }));
    }

    public override void Init()
    {
        base.Init();
        RefreshFree();
    }

    void RefreshFree() => GetButton(Buttons.FreeBtn).Object.Parent!.Active = !Me.PromotionClaims.Contains((int)Gift);
}
