namespace Game;

/// <summary>A row of a pass, or a step up in it.</summary>
public class LevelPassItem : Item
{
    public LevelPassItem() { }

    public LevelPassItem(LevelPassType type, LevelPassTierType tier) : base(Define.ItemType.LevelPass, 1) =>
        (LevelPassType, Tier) = (type, tier);

    public LevelPassItem(LevelPassType type, bool levelUp) : base(Define.ItemType.LevelPass, 1) =>
        (LevelPassType, LevelUp) = (type, levelUp);

    public LevelPassType LevelPassType { get; set; }
    public LevelPassTierType Tier { get; set; }
    public bool LevelUp { get; set; }
}
