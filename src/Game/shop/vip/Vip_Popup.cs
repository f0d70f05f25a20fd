namespace Game;

/// <summary>What VIP is worth: the player's own level, the boosts of every other one, and a pack that each level may buy once.</summary>
public class Vip_Popup : VipScreen
{
    public enum Buttons { PrevLevelBtn, NextLevelBtn, ActiveBtn, ExpBtn, PackagePurchaseBtn, BGExitBtn }
    public new enum Images { TouchGuard, VipRibbon, PackPanel }
    public new enum Texts { VipFeverText, PackNameText, PackDiscountText, ActiveText }
    public enum Boosts { GrowthBoost, IncubatingBoost, MatingBoost, HPBoost, DamageBoost, TribeUnitGroupBoost, TribeDefenceGroupBoost }

    const int None = -1, FirstLevelWithPack = 3;

    SceneObject _packageContent = null!;
    int _currentLevel;
    int _selectPackageIndex = None;

    /// <summary>Coloured like the player's own level: ground, what stands on it, and what stands on that.</summary>
    public Image[] ActivePanel1 { get; set; } = [];
    public Image[] ActivePanel2 { get; set; } = [];
    public Image[] ActivePanel3 { get; set; } = [];

    /// <summary>Coloured like the level that is looked at.</summary>
    public Image[] SelectPanel1 { get; set; } = [];
    public Image[] SelectPanel2 { get; set; } = [];
    public Image[] SelectPanel3 { get; set; } = [];

    string ProductId => Purchases.VipPackageOf(_currentLevel);

    VipItemPurchase? Bought => Me.Vip.Purchase.Find(pack => pack.VipLevel == _currentLevel);

    VipLook Look => VipLook.Of(VipData.TierOf(_currentLevel));

    public override void FirstSetting()
    {
        base.FirstSetting();
        _packageContent = Part("PackageContent");
        GetButton(Buttons.PrevLevelBtn).AddButtonEvent(() => ShowLevel(_currentLevel - 1));
        GetButton(Buttons.NextLevelBtn).AddButtonEvent(() => ShowLevel(_currentLevel + 1));
        GetButton(Buttons.ActiveBtn).AddButtonEvent(() => UI.ShowPopupUI<Vip_Active_Popup>());
        GetButton(Buttons.ExpBtn).AddButtonEvent(() => UI.ShowPopupUI<Vip_Exp_Popup>());
    }

    public override void Init()
    {
        base.Init();
        ShowLevel(Me.Vip.Level);
        this.SetListener(GameObserverType.Data.IapHistory, () => PackageRefresh(_selectPackageIndex));
    }

    protected override void VipRefresh()
    {
        base.VipRefresh();
        GetTextMesh(Texts.ActiveText).Say(Me.Vip.IsApply ? "vip_active_expand" : "vip_active");
    }

    protected override void ShowColors(Color[] panels) => Paint(panels, ActivePanel1, ActivePanel2, ActivePanel3);

    static void Paint(Color[] colors, params Image[][] panels)
    {
        foreach (var (color, images) in colors.Zip(panels))
            foreach (var image in images) image.Color = color;
    }

    void ShowLevel(int level)
    {
        _currentLevel = Math.Clamp(level, 0, Constants.VipExp.Count - 1);
        GetButton(Buttons.PrevLevelBtn).Get<Image>()!.Saturation = _currentLevel > 0 ? 1 : 0;
        GetButton(Buttons.NextLevelBtn).Get<Image>()!.Saturation = _currentLevel < Constants.VipExp.Count - 1 ? 1 : 0;
        EffectRefresh();
        PackageRefresh(None);
    }

    void EffectRefresh()
    {
        GetTextMesh(Texts.VipFeverText).Say("vip_fever_title", $"{_currentLevel + 1}");
        var effect = Constants.VipEffects[_currentLevel];
        Show(Boosts.GrowthBoost, "boost_growth", effect.GrowthBoost);
        Show(Boosts.IncubatingBoost, "boost_incubating", effect.IncubatingBoost);
        Show(Boosts.MatingBoost, "boost_mating", effect.MatingBoost);
        Show(Boosts.HPBoost, "boost_hp", effect.HpBoost);
        Show(Boosts.DamageBoost, "boost_damage", effect.DamageBoost);
        Show(Boosts.TribeUnitGroupBoost, "boost_unitgroup", effect.GroupBonus);
        Show(Boosts.TribeDefenceGroupBoost, "boost_defencegroup", effect.DefenceGroupBonus);
    }

    void Show(Boosts place, string key, float share) => Show(place, key, share > 0, $"{share * 100:F0}%");

    void Show(Boosts place, string key, int groups) => Show(place, key, groups > 0, $"{groups}");

    void Show(Boosts place, string key, bool isThere, string value)
    {
        GetObject(place).Active = isThere;
        GetObject(place).GetInChildren<Label>(inactive: true)!.Say(key, value);
    }

    // --- The pack of the level that is looked at

    void PackageRefresh(int selected)
    {
        var (product, look, bought) = (ProductId, Look, Bought);
        _selectPackageIndex = bought?.SelectIndex.FirstOrDefault() ?? selected;
        var tier = VipData.TierOf(_currentLevel);
        GetImage(Images.PackPanel).Object.Active = _currentLevel >= FirstLevelWithPack;
        GetImage(Images.PackPanel).Sprite = Pictures.Load<Sprite>($"Btn_Vip{tier}_R20_DSA12");
        GetImage(Images.VipRibbon).Sprite = Pictures.Load<Sprite>($"VIP{tier}_Ribbon");
        Paint(look.Panels, SelectPanel1, SelectPanel2, SelectPanel3);
        GetTextMesh(Texts.PackNameText).Say("vip_package_name", $"{_currentLevel + 1}");
        GetTextMesh(Texts.PackDiscountText).Text = $"{DataRepository.Instance.IAPAdditionalRepository.IAPAdditionalDatas.GetValueOrDefault(product)?.Benefit}%";

        var purchase = GetButton(Buttons.PackagePurchaseBtn);
        var price = purchase.Object.GetInChildren<Label>(inactive: true)!;
        if (bought == null) price.SayNumber(TextUtils.GetProductLocalPrice(product));
        else price.Say("vip_package_already_button");
        purchase.Get<Image>()!.Sprite = Pictures.Load<Sprite>(bought == null ? "Btn_Y_R20_DSA12" : "Btn_Gray_R20_DSA12");
        purchase.AddButtonEvent_IAP(() => PurchasePackage(product), product);
        ShowChoices(product, look);
    }

    void ShowChoices(string product, VipLook look)
    {
        var choices = (DataRepository.Instance.IAPData.IAP.GetValueOrDefault(product)?.FirstOrDefault() as CustomItem)?.Items ?? [];
        foreach (var (i, place) in _packageContent.Children.Index())
        {
            place.Active = i < choices.Count;
            if (!place.Active) continue;
            place.Part<Label>("Count").Text = $"{choices[i].Amount}";
            place.Part<Image>("Item").Sprite = Pictures.GetItemSprite(choices[i]);
            place.Part("Check").Active = i == _selectPackageIndex;
            place.Get<Image>()!.Color = look.Choice;
            place.Get<Button>()!.AddButtonEvent(() =>
            {
                if (Bought == null) PackageRefresh(i);
            });
        }
    }

    void PurchasePackage(string product)
    {
        if (Me.Vip.Level < _currentLevel) UI.ShowTextNotify("vip_package_level_limit");
        else if (Bought != null) UI.ShowTextNotify("vip_package_already");
        else if (_selectPackageIndex < 0) UI.ShowTextNotify("vip_package_needselect");
        else
        {
            Session.WriteData("VIP_PACKAGE_LEVEL", _currentLevel);
            Session.WriteData("VIP_PACKAGE_SELECT", _selectPackageIndex);
            Managers.PurchaseProduct(product);
        }
    }
}
