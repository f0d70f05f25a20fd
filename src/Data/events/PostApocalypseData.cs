namespace Game;

public enum EventPAThemeType
{
    Metal = 5,
    Summer = 6,
    Halloween = 7,
    Fantasy = 8,
    Universe = 9,
    Genesis = 10,
}

/// <summary>The numbers of the wasteland event.</summary>
public class PostApocalypseData
{
    public List<Item> killRewards { get; set; } = [];

    /// <summary>Bubbles that everybody begins with.</summary>
    public int StartBubbles { get; set; }

    /// <summary>For the boss of the first stage; that of each later one brings a little more.</summary>
    public int ClearCoins { get; set; }
    public int ClearCoinsPerStage { get; set; }

    /// <summary>Experience of the pass for the boss.</summary>
    public int ClearExperience { get; set; }

    /// <summary>Score for the boss.</summary>
    public int ClearScore { get; set; }

    /// <summary>Score for each group of enemies.</summary>
    public int KillScore { get; set; }

    // By stage.
    public List<int> BossDamageModifier { get; set; } = [];
    public List<int> BossHpModifier { get; set; } = [];
    public List<int> EnemyDamageModifier { get; set; } = [];
    public List<int> EnemyHpModifier { get; set; } = [];
    public List<int> WallHpModifier { get; set; } = [];
    public List<int> CatapultHpModifier { get; set; } = [];
    public List<int> CatapultDamageModifier { get; set; } = [];

    /// <summary>The amber shop, by theme.</summary>
    public Dictionary<int, Dictionary<int, ShopItem>> AmberShopItems { get; set; } = [];

    /// <summary>Seconds for one tile.</summary>
    public float playerGroupMoveSpeed { get; set; }
    public float enemyGroupMoveSpeed { get; set; } = 10;

    public Dictionary<EventPAThemeType, int> backGroundSkin { get; set; } = [];
}
