namespace Game;

/// <summary>How the warehouse is, and what has been made for building and for battle.</summary>
public class WarehousePanel_Popup : ShopPage
{
    public enum Buttons { DestroyBtn, RepairBtn, MoveBtn }
    public enum Images { HP }

    public enum Texts
    {
        HPText,
        WallCountText, CatapultCountText, AmmoDistributorCountText, PortalCountText, HPBuffTowerCountText, DamageBuffTowerCountText, AlarmTowerCountText,
        AmmoClawCountText, AmmoStoneCountText, AmmoMetalCountText, AmmoRealMetalCountText, RepairText, DestroyText,
    }

    static readonly Dictionary<TribeItemType, Texts> _structureKey = new()
    {
        [TribeItemType.StructureWall] = Texts.WallCountText,
        [TribeItemType.StructureCatapult] = Texts.CatapultCountText,
        [TribeItemType.StructureAmmoDistributor] = Texts.AmmoDistributorCountText,
        [TribeItemType.StructureAlarmTower] = Texts.AlarmTowerCountText,
        [TribeItemType.StructureTunnel] = Texts.PortalCountText,
        [TribeItemType.StructureBuffTowerDamage] = Texts.DamageBuffTowerCountText,
        [TribeItemType.StructureBuffTowerHp] = Texts.HPBuffTowerCountText,
        [TribeItemType.AmmoClaw] = Texts.AmmoClawCountText,
        [TribeItemType.AmmoStone] = Texts.AmmoStoneCountText,
        [TribeItemType.AmmoMetal] = Texts.AmmoMetalCountText,
        [TribeItemType.AmmoRealMetal] = Texts.AmmoRealMetalCountText,
    };

    static readonly Vector3 Closer = new(0, 0, 15);

    static TimeSpan KillSwitchDuration => DataRepository.Instance.TribeData.WarehouseKillSwitchTime;

    Dictionary<TribeItemType, (Image Icon, Label Count)> _structureDic = [];
    DateTimeOffset? _killSwitchStartTime;
    Warehouse? _curWareHouse;

    public override void FirstSetting()
    {
        base.FirstSetting();
        var structures = Part("Structures");
        _structureDic = _structureKey.ToDictionary(row => row.Key, row => (structures.Part<Image>($"{row.Key}"), GetTextMesh(row.Value)));
        GetButton(Buttons.DestroyBtn).AddButtonEvent(DestroyBtn);
        GetButton(Buttons.RepairBtn).AddButtonEvent(() => _curWareHouse!.RepairBtn());
        GetButton(Buttons.MoveBtn).AddButtonEvent(() =>
        {
            Services.TribeInput.CamFollowTarget(_curWareHouse!.Object.Position + Closer);
            UI.CloseAllPopupUI();
        });
        TribeBattleReceiver.OnKillSwitchWareHouse.Listen(this, SetUI);
    }

    /// <summary>What there is none of is grey.</summary>
    public void SetStructureCountText()
    {
        foreach (var (item, row) in _structureDic)
        {
            var count = TribeStock.Count(item);
            row.Count.Text = $"{count}";
            row.Icon.Color = count > 0 ? Color.White : new(0.5f, 0.5f, 0.5f);
        }
    }

    public void SetUI(Warehouse? warehouse)
    {
        (_curWareHouse, _killSwitchStartTime) = (warehouse, warehouse?.Data.KillSwitchStartTime);
        SetStructureCountText();
        foreach (var button in Enum.GetValues<Buttons>()) GetButton(button).Interactable = warehouse != null;
        GetImage(Images.HP).Object.Parent!.Active = warehouse != null;
        if (warehouse == null) return;
        Object.GetInChildren<StructureState>(inactive: true)!.Show(warehouse, isWarehouse: true);
        UpdateDemolitionTimeUI();
    }

    protected override void OnUpdate() => UpdateDemolitionTimeUI();

    void UpdateDemolitionTimeUI()
    {
        if (_curWareHouse is not { IsAlive: true }) return;
        StructureState.ShowSign(GetButton(Buttons.DestroyBtn), _killSwitchStartTime == null ? "Tribe_Destroy_Icon" : "clock");
        if (_killSwitchStartTime is not { } start) GetTextMesh(Texts.DestroyText).Say("destroy");
        else if (start + KillSwitchDuration - TimeManager.CurrentTime is var left && left > TimeSpan.Zero)
            GetTextMesh(Texts.DestroyText).Text = $"{Words.GetText("demolishing")}\n{StructureState.Write(left)}";
    }

    void DestroyBtn()
    {
        if (_killSwitchStartTime == null) _curWareHouse!.WHDestroyBtn();
        else CancelDistroy();
    }

    void CancelDistroy()
    {
        if (Services.Tribe.IsMaster) UI.ShowPopupUI<CancelDestroy_Popup>().SetStructure(_curWareHouse!);
        else UI.ShowTextNotify("no_permission");
    }
}
