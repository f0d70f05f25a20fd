namespace Game;

/// <summary>One of the groups that stand on a tile.</summary>
public class TileGroupInfo : Component, IAboutOneGroup
{
    public TribeUnitGroup? Group { get; private set; }

    public void SetUnitGroupInfo(TribeUnitGroup group)
    {
        Group = group;
        GroupOwner.Show(Object, group);
    }
}
