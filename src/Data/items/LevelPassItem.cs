namespace Game;

/// <summary>A row of a pass, or a step up in it.</summary>
public class LevelPassItem : Item
{
    public LevelPassType LevelPassType { get; set; }
    public LevelPassTierType Tier { get; set; }
    public bool LevelUp { get; set; }
}
