using System.Collections;

namespace Game;

/// <summary>The boss of a map. Whoever beats it opens the next one.</summary>
public class RaidBoss : Component, IHitCasting
{
    const float RoarRadius = 5, RoarSeconds = 15, CrossFade = 0.2f;

    /// <summary>This one has frost about it, which stays before and behind everything.</summary>
    const int FrostLevel = 3;

    Animator _myAnim = null!;
    Routine? _roarCo;
    Tween? _roarTw;
    float _attackDuration;

    /// <summary>Nothing interrupts its own blow.</summary>
    bool _isAttackMotion;

    public int HP { get; private set; }

    public int Damage { get; private set; }

    /// <summary>What it has taken, as far as the battle has been shown.</summary>
    public int BattleHurt { get; private set; }

    public RaidBossData BossData => Me.Map.Boss;

    /// <summary>A group is on its way to it.</summary>
    public bool IsTargeting => Me.Map.RaidData is { GroupId: > 0 };

    /// <summary>Seconds until it is unhurt.</summary>
    public int CoolTime => BossData.StartedTime is { } since ? Define.RaidBossRecoveryTime - TimeManager.SecondsSince(since) : 0;

    public void Init(RaidBossData data)
    {
        var strength = Battles.GetBoss(Me.Map);
        (HP, Damage, BattleHurt) = (strength.Hp, strength.Damage, data.Hurt);
        _myAnim = Object.Child(0)!.Get<Animator>()!;
        _attackDuration = Util.GetAnimationLength(_myAnim, "Attack");
    }

    public void SortingOrder() => Raid.Sort(Object, own: Me.Map.GetSafeLevel() == FrostLevel ? 3 : 1);

    /// <summary>As the crow flies.</summary>
    public int GetOriginDistance() => (int)Vector3.Distance(Object.Position, Define.FieldPosOffSet);

    /// <summary>Seconds of the way.</summary>
    public int GetDistance() => Map.Pace * GetOriginDistance();

    public int GetLevel() => Damage + HP / 10;

    // --- The battle

    public void Hit(int damage)
    {
        // Those who strike after its fall do not wake it.
        if (Object.IsActive && !_isAttackMotion && !IsDead()) _myAnim.Play("Hit");
        BattleHurt += damage;
        Services.Particle.SpawnEffect(Define.EffectType.Hit, Object.Position.AddY(2));
        GameObserver.Call(GameObserverType.Game.ON_RAID_DAMAGE);
    }

    public bool IsDead() => BattleHurt >= HP;

    public void DoAnim(string anim, bool isAttackDelay = false)
    {
        if (!Object.IsActive) return;
        _myAnim.CrossFade(anim, CrossFade);
        if (isAttackDelay) StartRoutine(AttackCo());
    }

    IEnumerator AttackCo()
    {
        _isAttackMotion = true;
        yield return Wait.Seconds(_attackDuration);
        _isAttackMotion = false;
    }

    protected override void OnDisable() => _isAttackMotion = false;

    // --- Healing

    /// <summary>Once a second.</summary>
    public void Timer()
    {
        if (CoolTime <= 0 && !Services.Raid.IsBattleSimulation && BossData.StartedTime != null) Recovery();
    }

    void Recovery() => (BossData.StartedTime, BossData.Hurt, BattleHurt) = (null, 0, 0);

    // --- The roar

    public void StartRoar() => _roarCo ??= StartRoutine(RoarCo());

    public void StopRoar()
    {
        StopRoutine(_roarCo);
        _roarCo = null;
        _roarTw?.Kill();
    }

    IEnumerator RoarCo()
    {
        while (Object.IsActive)
        {
            RoarToHuntTarget();
            yield return Util.GetWait(RoarSeconds);
        }
        _roarCo = null;
    }

    void RoarToHuntTarget()
    {
        if (Services.Raid.IsBattleSimulation) return;
        if (Util.InCameraTransform(Object) && !Services.Input.IsPlayingCamTween())
            _roarTw = Services.Input.MainCamTr.Shake(0.3f, 2, 30, 20).Delay(0.7f);
        FieldGround.Scare(Object.Position, RoarRadius);
        _myAnim.Play("Roar");
    }

    public void Hit() => UI.ShowPopupUI<RaidInfo_Popup>().SetTarget(this);
}
