namespace Game;

/// <summary>The store that loads the catapults around it.</summary>
public class AmmoDistributorInfo_Popup : StructureInfo_Popup<AmmoDistributor>
{
    public enum Buttons { BGExitBtn, DestroyBtn, RepairBtn, ChargeBtn }
    public enum Images { TouchGuard, HP }
    public enum Texts { HPText, ClawAmmoCountText, StoneAmmoCountText, MetalAmmoCountText, RealMetalAmmoCountText, RepairText, DestroyText }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ChargeBtn).AddButtonEvent(() =>
            UI.ShowPopupUI<AmmoCharge_Popup>().SetAmmoType(AmmoCharge_Popup.AmmoTargetType.AmmoDistributor, Structure));
        TribeBattleReceiver.OnAmmoDistributorUpdated.Listen(this, OnAmmoDistributorUpdated);
    }

    public override void SetUI(AmmoDistributor structure)
    {
        base.SetUI(structure);
        TribeStock.Refresh();
        this.ShowAmmo(Texts.ClawAmmoCountText, kind => structure.Data.Ammo?.GetValueOrDefault(kind) ?? 0);
    }

    void OnAmmoDistributorUpdated(int id, Dictionary<TribeAmmoType, int> ammo)
    {
        if (Structure is not { IsAlive: true } || id != Structure.Id) return;
        Structure.Data.Ammo = ammo;
        SetUI(Structure);
    }
}
