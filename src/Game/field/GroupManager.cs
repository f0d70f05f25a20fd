namespace Game;

/// <summary>Groups of creatures on their way.</summary>
public class GroupManager : Component
{
    public void Init() { }

    public void GoHunting(HuntInfo info) { }

    public void GoLooting(LootInfo info) { }

    public void GoRaiding(RaidData info) { }
}
