namespace Game;

/// <summary>Places to loot and their guards.</summary>
public class LootManager : Component
{
    public void Init() { }

    public LootPoint? GetLootPoint(int index) => null;

    public void RemoveBattleBtn(LootInfo info) { }

    public void RefreshLootPoint() { }

    public void StartEnemyRoar() { }

    public void StopEnemyRoar() { }
}
