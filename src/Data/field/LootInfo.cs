namespace Game;

/// <summary>A group that is out looting.</summary>
public class LootInfo
{
    public int GroupId { get; set; }
    public List<int> UnitIds { get; set; } = [];

    /// <summary>Place in the map's loot points.</summary>
    public int LootPointIndex { get; set; } = -1;

    /// <summary>Seconds that the group's speed saves.</summary>
    public int SpeedValue { get; set; }
    public bool IsMovingFever { get; set; }

    /// <summary>Null until the battle is known.</summary>
    public BattleSimulation? Battle { get; set; }
    public DateTimeOffset StartedTime { get; set; }

    public LootPointData GetLootPointData(User player) => player.Map.LootPoints[LootPointIndex];

    public float GetTotalTime(User player) => GetLootPointData(player).GetDistance() - SpeedValue;

    /// <summary>Negative once the group has arrived.</summary>
    public float GetRemainTime(User player) => GetTotalTime(player) - TimeManager.SecondsSince(StartedTime);

    /// <summary>The guards are no longer in the state that the battle was worked out for.</summary>
    public bool IsRequireBattleData(User player) => Battle?.BattleHurt != GetLootPointData(player).Status.Hurts.Sum();
}
