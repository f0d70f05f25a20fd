using Newtonsoft.Json;

namespace Game;

public enum LootPointState
{
    NONE, RECOVERY, RESPAWN,
}

/// <summary>A guarded place that can be looted.</summary>
public class LootPointData
{
    /// <summary>The glow of the egg that lies there.</summary>
    public const int EggGlow = 4;

    public int LootIndex { get; set; }
    public int Level { get; set; }

    /// <summary>Whether it is waited for because it was emptied, not because its guards recover.</summary>
    public bool IsRespawn { get; set; }

    /// <summary>Null while it can be looted.</summary>
    public DateTimeOffset? StartedTime { get; set; }

    [JsonConverter(typeof(Vector3Converter))]
    public Vector3 Position { get; set; }
    public LootPointStatus Status { get; set; } = new();
    public Status?[] Enemies { get; set; } = new Status?[6];

    [JsonIgnore]
    public Vector3 GetFieldPosition => Position + Define.FieldPosOffSet;

    static int EnemyCount => DataRepository.Instance.ConstantsData.LootPointEnemyCount;

    /// <summary>Seconds of travel.</summary>
    public int GetDistance() => Map.GetTravelTime(Position);

    public LootPointState GetState() =>
        StartedTime is null ? LootPointState.NONE
        : IsRespawn ? LootPointState.RESPAWN
        : LootPointState.RECOVERY;

    /// <summary>Seconds until an empty point has a new egg, or wounded guards are well again.</summary>
    public int GetWait(Map map) => IsRespawn ? Define.LootPointRespawnTime : Define.LootPointRecoveryTime[map.GetSafeLevel()];

    public int GetTotalHp() => Status.Hp * EnemyCount;

    public int GetTotalDamage() => Status.Damage * EnemyCount;

    public int GetTotalCurrentHp() => GetTotalHp() - Status.Hurts.Sum();

    /// <summary>Of the guards that still stand.</summary>
    public int GetTotalCurrentDamage() => (EnemyCount - Status.Hurts.Count(IsDown)) * Status.Damage;

    public bool IsHurt() => Status.Hurts.Any(hurt => hurt > 0);

    /// <summary>Whether a guard is down.</summary>
    public bool IsDead() => Status.Hurts.Any(IsDown);

    bool IsDown(int hurt) => hurt >= Status.Hp;
}

/// <summary>The guards of a loot point. All are equally strong and look alike.</summary>
public class LootPointStatus
{
    public int Hp { get; set; }
    public int Damage { get; set; }

    /// <summary>What each of them has taken.</summary>
    public int[] Hurts { get; set; } = [];
    public bool[] HasSkins { get; set; } = [];
    public Skin? Skin { get; set; }
}
