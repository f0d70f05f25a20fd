using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>What it costs to mend a building.</summary>
public class TribeRepair_Popup : UI_Popup, IAboutStructure
{
    public enum Buttons { RepairBtn, BGExitBtn }
    public enum Images { TouchGuard }

    SceneObject _materialParents = null!;
    TribeStructure _tribeStructure = null!;
    bool _isRepair;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _materialParents = Object.FindChild("MaterialParents")!;
        GetButton(Buttons.RepairBtn).AddButtonEvent(RepairStructure);
    }

    public void SetStructure(TribeStructure structure)
    {
        _tribeStructure = structure;
        foreach (var row in _materialParents.Children) row.Destroy();
        SetMaterials();
    }

    void SetMaterials()
    {
        var cost = Repairs.GetCost(DataRepository.Instance.TribeData, _tribeStructure.GetStructureType(), _tribeStructure.Hp, _tribeStructure.MaxHp);
        foreach (var (material, needed) in cost) Pictures.Instantiate("TribeMaterial", _materialParents)!.Get<TribeMaterials>()!.SetMaterial(material, needed);
        _isRepair = cost.All(need => TribeStock.Count(need.Key) >= need.Value);
    }

    void RepairStructure()
    {
        if (!_isRepair) return;
        Services.Tribe.Order(new RepairCommandWrapper { Command = new() { TargetEntityId = _tribeStructure.Id } });
        UI.CloseAllPopupUI();
    }
}
