namespace Game;

/// <summary>Passes that bring something every day. A button sells its pass, and then hands out the day's share.</summary>
/// <param name="daily">What the passes bring.</param>
/// <param name="passes">In the order of the buttons.</param>
public abstract class PassPage(Define.ItemType daily, params Define.PassType[] passes) : ShopPage
{
    static DataManager Data => Managers.Global.Data;

    protected abstract Button ButtonOf(int slot);

    /// <summary>What flies to the mailbox.</summary>
    protected virtual Define.EggType EggOf(Define.PassType pass) => Define.EggType.NORMAL;

    public override void FirstSetting()
    {
        base.FirstSetting();
        foreach (var (slot, pass) in passes.Index())
            ButtonOf(slot).AddButtonEvent_IAP(() => ClaimPassItem(slot, pass), DailyPasses.Of(pass)!.Product);
    }

    public override void Init()
    {
        base.Init();
        AllPassUICheck();
        this.SetListener(GameObserverType.Game.DAILY, AllPassUICheck);
    }

    void AllPassUICheck()
    {
        for (var slot = 0; slot < passes.Length; slot++) PassUICheck(slot);
    }

    /// <summary>A button's children are its words, the red dot and the days.</summary>
    void PassUICheck(int slot)
    {
        var (button, offer) = (ButtonOf(slot), DailyPasses.Of(passes[slot])!);
        var (isOwned, isDue) = (Data.IsValidPass(offer.Type), Data.IsCanClaimPass(offer.Type));
        var (words, days) = (button.Object.Child(0)!.Get<Label>()!, button.Object.Child(2)!.Get<Label>()!);
        if (isOwned) words.Say("claim");
        else words.SayNumber(TextUtils.GetProductLocalPrice(offer.Product));
        if (isOwned) days.Say("pass_valid_days", $"{(isDue ? GetValidDay(offer.Type) : Data.GetPassValidDay(offer.Type))}");
        else days.Say("pass_nonpurchase_days", $"{offer.Days}");
        button.Object.Child(1)!.Active = isDue;
        ShowExtras(button, isOwned ? null : offer.Product);
        button.Get<Image>()!.Sprite = Pictures.GetIAP_ClaimButton(isDue || !isOwned);
    }

    /// <summary>What a purchase brings on top. A day's share brings none of it.</summary>
    static void ShowExtras(Button button, string? product)
    {
        if (button.Object.GetInChildren<UI_IAPAdditionalItem>(inactive: true) is not { } badge) return;
        if (product == null) badge.Object.Active = false;
        else badge.SetIAPKey(product);
    }

    /// <summary>Today counts as long as its share has not been taken.</summary>
    static int GetValidDay(Define.PassType pass) => Math.Min(Data.GetPassValidDay(pass) + 1, Data.GetPassPeriodValue(pass));

    void ClaimPassItem(int slot, Define.PassType pass)
    {
        if (!Data.IsValidPass(pass))
        {
            Data.AddAfterPurchaseAction(() =>
            {
                if (IsAlive) AllPassUICheck();
            });
            Managers.PurchaseProduct(DailyPasses.Of(pass)!.Product);
        }
        else if (Data.IsAlreadyClaimPass(pass)) UI.ShowTextNotify("noti_text_16");
        else Api.ClaimPassReward(pass).OnResult((ok, _) =>
        {
            if (!ok) return;
            UI.StartNewsLetterEffect(daily, EggOf(pass));
            if (IsAlive) PassUICheck(slot);
        });
    }
}
