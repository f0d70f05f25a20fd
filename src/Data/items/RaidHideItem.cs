namespace Game;

/// <summary>The hide of a raid boss.</summary>
public class RaidHideItem : Item
{
    public RaidHideItem() { }

    public RaidHideItem(int level) : base(Define.ItemType.RaidItem, 1) => Level = level;

    /// <summary>The boss it was taken from.</summary>
    public int Level { get; set; }

    public override bool IsLike(Item entry) => base.IsLike(entry) && entry is RaidHideItem hide && hide.Level == Level;

    public override int Share => 1;
}
