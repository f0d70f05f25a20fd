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

    const int CatapultRoom = 20, MostAtOnce = 1000;

    List<(TribeAmmoType Kind, Slider Slider, TextInput Field)> _rows = [];
    TribeStructure _structure = null!;

    public AmmoTargetType AmmoTypeTarget { get; private set; }

    public override void FirstSetting()
    {
        base.FirstSetting();
        _rows = [.. AmmoCounts.Kinds.Select(kind => (kind, Util.FindChild<Slider>(Object, $"{NameOf(kind)}Slider", true)!, Util.FindChild<TextInput>(Object, $"{NameOf(kind)}InputField", true)!))];
        foreach (var (_, slider, field) in _rows) slider.Changed += value => field.SetQuietly($"{(int)value}");
        GetButton(Buttons.ChargeBtn).AddButtonEvent(ChargeBtn);
    }

    /// <summary>ClawAmmo for AmmoClaw.</summary>
    static string NameOf(TribeAmmoType kind) => $"{kind}"["Ammo".Length..] + "Ammo";

    public void SetAmmoType(AmmoTargetType type, TribeStructure structure)
    {
        (AmmoTypeTarget, _structure) = (type, structure);
        var loaded = (structure as TribeCatapult)?.Data.Ammo ?? (structure as AmmoDistributor)?.Data.Ammo ?? [];
        foreach (var (kind, slider, field) in _rows)
        {
            var room = type == AmmoTargetType.Catapult ? CatapultRoom - loaded.GetValueOrDefault(kind) : MostAtOnce;
            slider.Max = Math.Max(0, Math.Min(room, Stock(kind)));
            slider.SetQuietly(0);
            field.SetQuietly("0");
        }
        this.ShowAmmo(Texts.CurClawAmmoCountText, kind => loaded.GetValueOrDefault(kind));
        this.ShowAmmo(Texts.ClawAmmoCountText, Stock);
    }

    static int Stock(TribeAmmoType kind) => TribeStock.Count((TribeItemType)(int)kind);

    void ChargeBtn()
    {
        var ammo = _rows.Select(row => (row.Kind, Count: int.TryParse(row.Field.Text, CultureInfo.InvariantCulture, out var count) ? count : 0))
            .Where(row => row.Count > 0).ToDictionary(row => row.Kind, row => row.Count);
        if (ammo.Count == 0) return;
        TribeStock.Order(new ChargeAmmoCommandWrapper { Command = new() { TargetEntityId = _structure.Id, ChargeAmmo = ammo } });
        Managers.Global.Sound.Play("Charge", 1);
        ClosePopupUI();
        if (_structure is AmmoDistributor store) UI.GetCurrentPopup<AmmoDistributorInfo_Popup>()?.SetUI(store);
        else UI.GetCurrentPopup<CatapultInfo_Popup>()?.SetProjectileText(_structure.Id);
    }
}
