namespace Game;

/// <summary>Whoever has bought something gets a present on top, once.</summary>
public class FirstPurchase_Popup : UI_Popup
{
    public enum Buttons { GetBtn }
    public enum Texts { WorthText }

    const string Worth = "7", TutorialGift = "claim_tutorial";

    static readonly Define.EggType[] Eggs = [Define.EggType.COLOR, Define.EggType.SKIN, Define.EggType.PATTERN];

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.GetBtn).AddButtonEvent(Claim);
    }

    public override void Init()
    {
        base.Init();
        GetTextMesh(Texts.WorthText).Say("purchase_worth", Worth);
        GetButton(Buttons.GetBtn).Object.GetInChildren<Label>()!.Say(Me.IapCounter > 0 || Waiting > 0 ? "claim" : "go_to_shop");
    }

    /// <summary>A purchase that is still in the mailbox does not count yet.</summary>
    static int Waiting => Me.IapRewardDatas.Count(mail => mail.Key != TutorialGift);

    void Claim()
    {
        if (Me.IapCounter > Waiting && !Me.PromotionClaims.Contains((int)Define.FreePromotionType.FirstPurchase)) Take();
        else if (Waiting > 0) UI.ShowTextNotify("claim_iap_guide");
        else
        {
            ClosePopupUI();
            UI.ShowPopupUI<IAP_SpecialShop_Popup>();
        }
    }

    void Take()
    {
        Util.Haptic(2);
        Api.ClaimFreePromotionReward(Define.FreePromotionType.FirstPurchase).OnResult((ok, _) =>
        {
            if (!ok) return;
            foreach (var egg in Eggs) UI.StartNewsLetterEffect(Define.ItemType.Egg, egg);
            UI.StartNewsLetterEffect(Define.ItemType.Pheromone);
            UI.GetSceneUI<UI_GameScene_Home>().CheckPurchasePromotionButton();
            if (IsAlive) Exit();
        });
    }
}
