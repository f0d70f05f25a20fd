namespace Game;

/// <summary>The report of a battle on the field, with what it brought.</summary>
public class RewardData
{
    public int Id { get; set; }
    public Define.RewardType RewardType { get; set; }
    public bool IsWin { get; set; }

    /// <summary>Kinds of item and their amounts.</summary>
    public List<KeyValuePair<int, int>> RewardItemList { get; set; } = [];
    public EggStatus? RewardEgg { get; set; }

    /// <summary>What the opponent looked like; its meaning depends on the kind of battle.</summary>
    public List<int> TargetImageData { get; set; } = [];
    public int[] EnemyBattleData { get; set; } = [];
    public int[] UnitBattleData { get; set; } = [];
}

/// <summary>A present.</summary>
public class OtherRewardData
{
    public int Id { get; set; }
    public int RewardType { get; set; }
    public int RewardValue { get; set; }
    public EggStatus? RewardEgg { get; set; }
    public string InfoText { get; set; } = "";
    public Define.FeverType FeverType { get; set; }
    [Granted] public DateTimeOffset? ExpiredAt { get; set; }
}

/// <summary>Something bought that waits to be unpacked.</summary>
public class IAPRewardData
{
    public int Id { get; set; }

    /// <summary>The product.</summary>
    public string Key { get; set; } = "";
    public string TransactionId { get; set; } = "";

    /// <summary>Nothing of the kind had been bought before. Old purchases don't say.</summary>
    public bool? IsFirst { get; set; }
    public DateTimeOffset? PurchasedAt { get; set; }
    [Granted] public DateTimeOffset? ExpiredAt { get; set; }
}
