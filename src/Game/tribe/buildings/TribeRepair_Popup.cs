using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>What it costs to mend a building.</summary>
public class TribeRepair_Popup : UI_Popup, IAboutStructure
{
    public enum Buttons { RepairBtn, BGExitBtn }
    public enum Images { TouchGuard }

    SceneObject _materialParents = null!;
    TribeStructure? _tribeStructure;

    /// <summary>Hit points for which the price is shown.</summary>
    float _hp;
    bool _isRepair;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _materialParents = Part("MaterialParents");
        GetButton(Buttons.RepairBtn).AddButtonEvent(RepairStructure);
        this.SetListener(GameObserverType.Data.tribe, SetMaterials);
        TribeBattleReceiver.OnInventoryUpdated.Listen(this, InventoryUpdate);
    }

    public void SetStructure(TribeStructure structure)
    {
        _tribeStructure = structure;
        SetMaterials();
        InventoryUpdate();
    }

    /// <summary>Whoever asks for the stock changes the tribe's record, and this shows it.</summary>
    static void InventoryUpdate() => TribeStock.Refresh();

    void SetMaterials()
    {
        if (_tribeStructure is not { } structure) return;
        foreach (var row in _materialParents.Children.ToList()) row.Destroy();
        _hp = structure.Hp;
        var cost = Repairs.GetCost(DataRepository.Instance.TribeData, structure.GetStructureType(), structure.Hp, structure.MaxHp);
        foreach (var (material, needed) in cost) Pictures.Instantiate("TribeMaterial", _materialParents)!.Get<TribeMaterials>()!.SetMaterial(material, needed);
        // A warehouse is mended for nothing.
        Part("Why").Active = _materialParents.Active = cost.Count > 0;
        _isRepair = cost.All(need => TribeStock.Count(need.Key) >= need.Value);
    }

    /// <summary>It may be struck, mended or lost while the player thinks about it.</summary>
    protected override void OnUpdate()
    {
        if (_tribeStructure is not { } structure) return;
        if (!structure.IsAlive || structure.Hp >= structure.MaxHp) ClosePopupUI();
        else if (structure.Hp != _hp) SetMaterials();
    }

    void RepairStructure()
    {
        if (!_isRepair)
        {
            UI.ShowTextNotify("tribe_error_resourcenotenough");
            return;
        }
        Services.Tribe.Order(new RepairCommandWrapper { Command = new() { TargetEntityId = _tribeStructure!.Id } });
        UI.CloseAllPopupUI();
    }
}
