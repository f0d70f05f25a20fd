namespace Game;

/// <summary>The boss of the present map.</summary>
public class RaidBossData
{
    /// <summary>Every map's boss stands here.</summary>
    public static Vector3 Position { get; } = new(-74.9f, 22.6f, 18.9f);

    /// <summary>When it was last attacked; it recovers from then on.</summary>
    public DateTimeOffset? StartedTime { get; set; }
    public int Hurt { get; set; }
}

/// <summary>A group on its way to the boss.</summary>
public class RaidData
{
    public int GroupId { get; set; }
    public List<int> UnitIds { get; set; } = [];

    /// <summary>Seconds that the group's speed saves.</summary>
    public int SpeedValue { get; set; }
    public bool IsMovingFever { get; set; }
    public DateTimeOffset StartedTime { get; set; }

    /// <summary>Null until the battle is known.</summary>
    public BattleSimulation? Battle { get; set; }

    /// <summary>The boss is no longer in the state that the battle was worked out for.</summary>
    public bool IsRequireBattleData(User player) => Battle?.BattleHurt != player.Map.Boss.Hurt;

    public float GetTotalTime() => Map.GetTravelTime(RaidBossData.Position) - SpeedValue;

    /// <summary>Negative once the group has arrived.</summary>
    public float GetRemainTime() => GetTotalTime() - TimeManager.SecondsSince(StartedTime);
}
