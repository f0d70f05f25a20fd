using static Game.Define;

namespace Game;

/// <summary>An offer for this player alone, for a few days: eggs of the kind that they choose, one package of each kind.</summary>
public class IAP_EggChoicePromotion_Popup : UI_Popup
{
    public enum Buttons
    {
        ExitBtn, ColorEggTabBtn, SkinEggTabBtn, PatternEggTabBtn, PurchaseBtn1, PurchaseBtn2, PurchaseBtn3, OnlyOnePurchaseOKBtn, OnlyOnePurchaseCancelBtn, BesideBtn,
    }

    public enum Images { MainImage1, MainImage2, MainImage3, EggIconImage1, EggIconImage2, EggIconImage3, CheckImage }
    public enum Texts { TitleText, TimerText, PriceText1, PriceText2, PriceText3, AmountText1, AmountText2, AmountText3 }
    public enum Tabs { ColorEgg, SkinEgg, PatternEgg }

    const int Packages = 3;
    const float Lowered = -21, Large = 1.2f;

    static readonly Vector2 CheckPlace = new(120, 70);

    /// <summary>By tab: what the eggs are, and the word for them in pictures and products.</summary>
    static readonly (EggType Egg, string Kind)[] Eggs = [(EggType.COLOR, "Color"), (EggType.SKIN, "Skin"), (EggType.PATTERN, "Pattern")];

    Tabs? _currentTab;

    static UserPromotionData? Promotion => Me.UserPromotion.Find(offer => offer.PromotionType == UserPromotionType.ChoiceEggPackage);

    (EggType Egg, string Kind) Kind => Eggs[(int)_currentTab!];

    string ProductOf(int package) => $"zorvik_{Kind.Kind.ToLowerInvariant()}egg_choice_{package + 1}";

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
        GetButton(Buttons.OnlyOnePurchaseCancelBtn).AddButtonEvent(() => Ask(false));
        GetButton(Buttons.BesideBtn).AddButtonEvent(() => Ask(false));
        foreach (var tab in Enum.GetValues<Tabs>()) GetButton(Buttons.ColorEggTabBtn + (int)tab).AddButtonEvent(() => ShowTab(tab));
    }

    public override void Init()
    {
        base.Init();
        Ask(false);
        ShowTab(Tabs.ColorEgg);
        Timer();
        this.SetListener(GameObserverType.Game.TIMER, Timer);
    }

    public void ShowTab(Tabs tab, bool isForce = false)
    {
        if (_currentTab == tab && !isForce) return;
        _currentTab = tab;
        foreach (var other in Enum.GetValues<Tabs>())
        {
            var button = GetButton(Buttons.ColorEggTabBtn + (int)other).Object;
            button.SetPositionY(other == tab ? 0 : Lowered);
            button.LocalScale = new(other == tab ? Large : 1);
        }
        GetTextMesh(Texts.TitleText).Say($"{Kind.Kind.ToLowerInvariant()}egg_choice_promotion_title");
        var bought = Enumerable.Range(0, Packages).Cast<int?>().FirstOrDefault(package => Promotion?.PurchaseKeys.Contains(ProductOf(package!.Value)) == true);
        for (var package = 0; package < Packages; package++) ShowPackage(package, bought != null);
        SetCheckImagePosition(bought);
    }

    void ShowPackage(int package, bool isBought)
    {
        var (product, button, price) = (ProductOf(package), GetButton(Buttons.PurchaseBtn1 + package), GetTextMesh(Texts.PriceText1 + package));
        GetImage(Images.MainImage1 + package).Sprite = Pictures.Load<Sprite>($"Eggpackage_{Kind.Kind}_{package}");
        Pictures.ApplyIconImage(GetImage(Images.EggIconImage1 + package), new EggItem(Kind.Egg));
        GetTextMesh(Texts.AmountText1 + package).Text = $"x{DataRepository.Instance.IAPData.IAP.GetValueOrDefault(product)?.Sum(item => item.Amount)}";
        button.Interactable = !isBought;
        // The largest one needs no second thought.
        button.AddButtonEvent_IAP(() =>
        {
            if (package < Packages - 1) ShowOnlyOnePurchasePanel(product);
            else Buy(product);
        }, product);
        if (isBought) price.Say("rollingiap_paid");
        else price.SayNumber(TextUtils.GetProductLocalPrice(product));
    }

    void SetCheckImagePosition(int? bought)
    {
        var check = GetImage(Images.CheckImage).Object;
        check.Active = bought != null;
        if (bought is not { } package) return;
        check.SetParent(GetButton(Buttons.PurchaseBtn1 + package).Object, keepWorld: false);
        check.Rect!.AnchoredPosition = CheckPlace;
    }

    void Ask(bool isAsking) => Part("OnlyOnePurchasePanel").Active = isAsking;

    /// <summary>Whoever takes a small package cannot have a larger one of the same kind later.</summary>
    void ShowOnlyOnePurchasePanel(string productID)
    {
        Ask(true);
        GetButton(Buttons.OnlyOnePurchaseOKBtn).AddButtonEvent(() =>
        {
            Ask(false);
            Buy(productID);
        });
    }

    void Buy(string product)
    {
        var egg = Kind.Egg;
        Managers.Global.Data.AddAfterPurchaseAction(() =>
        {
            if (IsAlive) ShowTab(_currentTab!.Value, isForce: true);
            UI.StartNewsLetterEffect(ItemType.Egg, egg);
        });
        Managers.PurchaseProduct(product);
    }

    void Timer()
    {
        if (Promotion is { } offer && offer.CanPurchase() && offer.EndDate > TimeManager.CurrentTime)
            GetTextMesh(Texts.TimerText).Text = TextUtils.GetRemainHourFormat2(offer.EndDate - TimeManager.CurrentTime);
        else ClosePopupUI();
    }
}
