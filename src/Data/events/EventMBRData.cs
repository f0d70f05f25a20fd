namespace Game;

/// <summary>The boss of the raid event at every level.</summary>
public class EventMBRData
{
    /// <summary>The hundredth boss. Whoever has beaten it has beaten all.</summary>
    public const int LastLevel = 99;

    /// <summary>Purchase points that fill the gauge.</summary>
    public int IapResetPoint { get; set; }

    /// <summary>Bubbles that everybody begins with.</summary>
    public int StartBubbles { get; set; }

    /// <summary>The first boss does not fall at the first blow: for so many levels of the player's best, it has one more.</summary>
    public int LevelsForBoss { get; set; } = 1;

    public int[] BaseHp { get; set; } = [];
    public int[] BaseDamage { get; set; } = [];
    public int[] BaseBone { get; set; } = [];

    public EventBossData GetBossData(int id) =>
        new() { Hp = CalculateHp(id), Damage = CalculateDamage(id), EventReward = CalculateBone(id) };

    public int CalculateHp(int level) => BossGrowth.Hp(BaseHp, level, perLevel: 500, perTenth: 1250);

    public int CalculateDamage(int level) => BossGrowth.Damage(BaseDamage, level, CalculateHp(level));

    /// <summary>Gold bones.</summary>
    public int CalculateBone(int level) =>
        level < BaseBone.Length ? BaseBone[level]
        : level > LastLevel ? 0
        : BaseBone[^1] + level;
}

public class EventBossData
{
    public int Hp { get; set; }
    public int Damage { get; set; }

    /// <summary>Gold bones for a victory.</summary>
    public int EventReward { get; set; }
}

/// <summary>In what the boss of the event is dressed.</summary>
public enum EventMBRThemeType
{
    Christmas = 1, Olympic = 4, Metal = 5, Summer = 6, Halloween = 7, Fantasy = 8, Universe = 9, Genesis = 10,
}
