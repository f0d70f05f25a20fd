using Zorvik.Tribe.Battle.Shared.Models.Unions;
using System.Globalization;

namespace Game;

/// <summary>Carries ammunition from the warehouse to a catapult or a store.</summary>
public class AmmoCharge_Popup : UI_Popup
{
    public enum AmmoTargetType { Catapult, AmmoDistributor }

    public enum Buttons { BGExitBtn, ChargeBtn }
    public enum Images { BG }

    public enum Texts
    {
        CurClawAmmoCountText, CurStoneAmmoCountText, CurMetalAmmoCountText, CurRealMetalAmmoCountText,
        ClawAmmoCountText, StoneAmmoCountText, MetalAmmoCountText, RealMetalAmmoCountText,
    }

    /// <summary>How much to carry over, by finger or typed.</summary>
    (TribeAmmoType Kind, Slider Slider, TextInput Field)[] _rows = [];

    TribeCatapult? tribeCatapult;
    AmmoDistributor? ammoDistributor;

    public AmmoTargetType AmmoTypeTarget { get; private set; }

    Dictionary<TribeAmmoType, int> Loaded => (AmmoTypeTarget == AmmoTargetType.Catapult ? tribeCatapult?.Data.Ammo : ammoDistributor?.Data.Ammo) ?? [];

    public override void FirstSetting()
    {
        base.FirstSetting();
        var (clawSlider, stoneSlider) = (Part<Slider>("ClawAmmoSlider"), Part<Slider>("StoneAmmoSlider"));
        var (metalSlider, realMetalSlider) = (Part<Slider>("MetalAmmoSlider"), Part<Slider>("RealMetalAmmoSlider"));
        _rows =
        [
            (TribeAmmoType.AmmoClaw, clawSlider, Part<TextInput>("ClawAmmoInputField")),
            (TribeAmmoType.AmmoStone, stoneSlider, Part<TextInput>("StoneAmmoInputField")),
            (TribeAmmoType.AmmoMetal, metalSlider, Part<TextInput>("MetalAmmoInputField")),
            (TribeAmmoType.AmmoRealMetal, realMetalSlider, Part<TextInput>("RealMetalAmmoInputField")),
        ];
        foreach (var (_, slider, field) in _rows)
        {
            slider.Changed += value => field.SetQuietly($"{(int)value}");
            field.TakeDigits(() => slider.SetQuietly(Typed(field)));
        }
        GetButton(Buttons.ChargeBtn).AddButtonEvent(ChargeBtn);
        this.SetListener(GameObserverType.Data.tribe, ShowStock);
    }

    public void SetAmmoType(AmmoTargetType type, TribeStructure tribeStructure)
    {
        (AmmoTypeTarget, tribeCatapult, ammoDistributor) = (type, tribeStructure as TribeCatapult, tribeStructure as AmmoDistributor);
        SetAmmoCharge();
    }

    void SetAmmoCharge()
    {
        ShowStock();
        foreach (var (_, slider, field) in _rows)
        {
            slider.SetQuietly(0);
            field.SetQuietly("0");
        }
    }

    /// <summary>It may still be on its way, and others take from it too.</summary>
    void ShowStock()
    {
        foreach (var (kind, slider, _) in _rows)
        {
            var room = AmmoTypeTarget == AmmoTargetType.Catapult
                ? DataRepository.Instance.TribeData.CatapultMaxAmmo.GetValueOrDefault(kind) - Loaded.GetValueOrDefault(kind)
                : TribeRules.MostAmmo;
            slider.Max = Math.Max(0, Math.Min(room, Stock(kind)));
        }
        this.ShowAmmo(Texts.ClawAmmoCountText, Stock);
        CurAmmoCount();
    }

    void CurAmmoCount() => this.ShowAmmo(Texts.CurClawAmmoCountText, kind => Loaded.GetValueOrDefault(kind));

    static int Stock(TribeAmmoType kind) => TribeStock.Count((TribeItemType)(int)kind);

    static int Typed(TextInput field) => int.TryParse(field.Text, CultureInfo.InvariantCulture, out var count) ? count : 0;

    void ChargeBtn()
    {
        var ammo = _rows.Select(row => (row.Kind, Count: Typed(row.Field)))
            .Where(row => row.Count > 0).ToDictionary(row => row.Kind, row => row.Count);
        if (ammo.Count == 0) return;
        var target = (TribeStructure?)tribeCatapult ?? ammoDistributor!;
        Services.Tribe.Order(new ChargeAmmoCommandWrapper { Command = new() { TargetEntityId = target.Id, ChargeAmmo = ammo } });
        Managers.Global.Sound.Play("Charge", 1);
        ClosePopupUI();
        if (ammoDistributor != null) UI.GetCurrentPopup<AmmoDistributorInfo_Popup>()?.SetUI(ammoDistributor);
        else UI.GetCurrentPopup<CatapultInfo_Popup>()?.SetProjectileText(target.Id);
    }
}
