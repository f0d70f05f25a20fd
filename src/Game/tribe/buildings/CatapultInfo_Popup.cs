namespace Game;

/// <summary>A catapult, and what it is loaded with.</summary>
public class CatapultInfo_Popup : StructureInfo_Popup<TribeCatapult>
{
    public enum Buttons { BGExitBtn, DestroyBtn, RepairBtn, UpgradeBtn, ChargeBtn }
    public enum Images { TouchGuard, HP }
    public enum Texts { HPText, ClawAmmoCountText, StoneAmmoCountText, MetalAmmoCountText, RealMetalAmmoCountText, RepairText, DestroyText }

    protected override string Sound => "";

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ChargeBtn).AddButtonEvent(() => UI.ShowPopupUI<AmmoCharge_Popup>().SetAmmoType(AmmoCharge_Popup.AmmoTargetType.Catapult, Structure));
    }

    public override void SetUI(TribeCatapult structure)
    {
        base.SetUI(structure);
        TribeBattleReceiver.OnChargeProjectileReceived.Listen(this, SetProjectileText);
        var rules = DataRepository.Instance.TribeData;
        Write("RangeText", $"{rules.StructureRangeTable.GetValueOrDefault(TribeStructureType.StructureCatapult)}");
        var pace = rules.StructureIntervalTable.GetValueOrDefault(TribeStructureType.StructureCatapult)?.GetValueOrDefault(structure.StructureComponentData.StructureLevel)
            ?? default;
        Write("IntervalText", $"{pace.TotalSeconds:0.#} s");
        SetProjectileText(structure.Id);
    }

    void Write(string name, string text) => Part<Label>(name).Text = text;

    public void SetProjectileText(int id)
    {
        if (id != Structure.Id) return;
        TribeStock.Refresh();
        this.ShowAmmo(Texts.ClawAmmoCountText, kind => Structure.Data.Ammo?.GetValueOrDefault(kind) ?? 0);
    }
}
