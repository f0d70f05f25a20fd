namespace Game;

/// <summary>Notices that reach the player outside the game.</summary>
public class PushManager : Component
{
    [Flags]
    public enum PushCategoryType
    {
        GROW = 1, HUNT = 2, LOOT = 4, LOOT_REGEN = 8, RAID = 16, FOOD = 32, NEST = 64, INCUBATOR = 128,
        CONTEST = 256, TIME_24 = 512, DAILY = 1024, DAILY_SUPPLY = 2048, TRIBE = 4096,
    }

    public void Init() { }
}
