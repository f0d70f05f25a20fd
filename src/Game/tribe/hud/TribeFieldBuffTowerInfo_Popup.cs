namespace Game;

/// <summary>What the tower in the middle of a field is good for.</summary>
public class TribeFieldBuffTowerInfo_Popup : HelpPopup, IAboutStructure
{
    public new enum Images { TowerImg }
    public enum Texts { HelpText }

    static readonly Dictionary<TribeStructureType, string> Boosts = new()
    {
        [TribeStructureType.BreedingBuffTower] = "boost_mating",
        [TribeStructureType.HatchingBuffTower] = "boost_incubating",
        [TribeStructureType.GrowthBuffTower] = "boost_growth",
    };

    public void SetStructure(TribeStructure structure)
    {
        var tower = (Tribe_FieldBuffTower)structure;
        GetImage(Images.TowerImg).Sprite = tower.Look;
        GetTextMesh(Texts.HelpText).Say(Boosts[tower.Data.StructureType], $"{FieldTowers.Help * 100:F0}%");
    }
}
