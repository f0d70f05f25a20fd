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

    public Sprite? Look => Looks.TryGetValue(Data.StructureType, out var look) ? Pictures.Load<Sprite>(look) : null;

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
        if (Look is { } look) Part<SpriteView>("BuffTower").Sprite = look;
    }
}
