namespace Game;

/// <summary>The tower in the middle of a field. What it is good for differs from field to field.</summary>
public class Tribe_FieldBuffTower : TribeStructure<FieldBuffTowerComponentData>
{
    static readonly Dictionary<TribeStructureType, string> Looks = new()
    {
        [TribeStructureType.BreedingBuffTower] = "FieldBuffTower_Breeding_Off",
        [TribeStructureType.HatchingBuffTower] = "FieldBuffTower_Hatching_Off",
        [TribeStructureType.GrowthBuffTower] = "FieldBuffTower_Growth_Off",
    };

    public override bool IsOpenToMe => true;

    protected override string InfoPopup => nameof(TribeFieldBuffTowerInfo_Popup);

    public override void Init(ComponentData data)
    {
        base.Init(data);
        SetTowerImg();
        CloseHPBar();
    }

    public void SetTowerImg()
    {
        if (Looks.TryGetValue(Data.StructureType, out var look)) Object.FindChild("BuffTower")!.Get<SpriteView>()!.Sprite = Pictures.Load<Sprite>(look);
    }
}
