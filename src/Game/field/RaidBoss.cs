namespace Game;

/// <summary>The boss of a map.</summary>
public class RaidBoss : Component, IHitCasting
{
    public int HP => Battles.GetBoss(Me.Map).Hp;
    public int Damage => Battles.GetBoss(Me.Map).Damage;
    public RaidBossData BossData => Me.Map.Boss;

    /// <summary>What it has taken, as far as the battle has been shown.</summary>
    public int BattleHurt { get; private set; }

    /// <summary>A group is on its way to it.</summary>
    public bool IsTargeting => Me.Map.RaidData is { GroupId: > 0 };

    /// <summary>Seconds until it is unhurt.</summary>
    public int CoolTime => BossData.StartedTime is { } since ? Define.RaidBossRecoveryTime - TimeManager.SecondsSince(since) : 0;

    public int GetLevel() => Damage + HP / 10;

    /// <summary>Seconds of the way.</summary>
    public int GetDistance() => Map.GetTravelTime(RaidBossData.Position);

    public void StartRoar() { }

    public void StopRoar() { }

    public void Hit() => UI.ShowPopupUI<RaidInfo_Popup>()?.SetTarget(this);
}
