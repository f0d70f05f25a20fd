namespace Game;

/// <summary>Three boosts for money. What the player has for good, or has paid for already, is not sold again.</summary>
public abstract class BoostPage(params string[] products) : ShopPage
{
    public enum Buttons { Item1Btn, Item2Btn, Item3Btn }

    protected abstract bool CanBuy(int item);

    /// <summary>Shows something better instead, if there is.</summary>
    protected virtual bool OffersMore(int item) => false;

    /// <summary>Whether the boost is on offer with something on top, because the player has bought the other one.</summary>
    protected static bool IsExistCombiData(int feverType, int length) => Services.Fever.CombiData == new FeverCombiData(feverType, length);

    protected static bool HasBought(params string[] products) => Me.IapRewardDatas.Exists(mail => products.Contains(mail.Key));

    public override void FirstSetting()
    {
        base.FirstSetting();
        foreach (var (item, product) in products.Index())
        {
            var button = GetButton((Buttons)item);
            button.AddButtonEvent_IAP(() => Buy(item), product);
            button.SetIAP_Price(product);
        }
    }

    public override void Init()
    {
        base.Init();
        CheckPurchase();
    }

    void CheckPurchase()
    {
        for (var item = 0; item < products.Length; item++) GetButton((Buttons)item).Get<Image>()!.Sprite = Pictures.GetIAP_ClaimButton(CanBuy(item));
    }

    void Buy(int item)
    {
        if (!CanBuy(item)) UI.ShowTextNotify("noti_text_13");
        else if (!OffersMore(item))
        {
            Managers.Global.Data.AddAfterPurchaseAction(() =>
            {
                if (IsAlive) CheckPurchase();
            });
            Managers.PurchaseProduct(products[item]);
        }
    }
}

public class IAP_CoolTimeFever_Popup() : BoostPage("zorvik_1dayfever_cooltime", "zorvik_7day_fever_cooltime", "zorvik_everlastfever_cooltime_new")
{
    protected override bool CanBuy(int item) =>
        !Me.Fever.IsCoolTimeFever_Ever && !HasBought("zorvik_everlastfever_cooltime_new", "zorvik_everlastfever_combination_ct_ph250");

    protected override bool OffersMore(int length)
    {
        if (!IsExistCombiData(CombiOffers.MutationBought, length)) return false;
        UI.ShowPopupUI<IAP_Combi_Cooltime_Popup>();
        return true;
    }
}

public class IAP_MapFever_Popup() : BoostPage(Both, Food, Speed)
{
    const string Both = "zorvik_map_boost_pack", Food = "zorvik_2xmeatreward_new", Speed = "zorvik_2xmapspeed_new";

    static bool HasFood => Me.Fever.IsFoodFever_Ever || HasBought(Both, Food);

    static bool HasSpeed => Me.Fever.IsMovingSpeedFever_Fever || HasBought(Both, Speed);

    protected override bool CanBuy(int item) => item switch
    {
        0 => !HasFood && !HasSpeed,
        1 => !HasFood,
        _ => !HasSpeed,
    };
}
