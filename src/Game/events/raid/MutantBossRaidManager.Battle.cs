using System.Collections;

namespace Game;

/// <summary>The battle, up to its end.</summary>
public partial class MutantBossRaidManager
{
    const float RoarSeconds = 4.5f, StompRadius = 4.8f, AttackDelay = 2;

    /// <summary>The middle of the formation, where it stops.</summary>
    static readonly Vector3 UNIT_POS = new(0, -499, 0);

    /// <summary>Where gains fly to.</summary>
    static readonly Vector3 EFFECT_END_POS = new(0, 492, -3);

    readonly List<MutantBattleUnit> _battleUnitList = [];
    readonly Dictionary<Define.ItemType, int> _rewardDic = [];
    readonly List<string> _record = [];
    Routine? _moveCo, _bossAttackCo;
    float _bossAttackDelay = AttackDelay;
    int _deadUnitCount;
    bool _isWin;

    public enum AttackType { Attack_0, Attack_1, Attack_2 }

    public bool IsSpeedBoost { get; set; }

    public bool IsEndBattle { get; set; }

    public int GetDeadUnitCount() => _deadUnitCount;

    public void StartBattle()
    {
        SpawnBattleUnits();
        _moveCo = StartRoutine(UnitMoveCo());
        _bossAttackCo = StartRoutine(BossAttackCo());
        NetworkManager.Instance.CheckInsertUpdateUnit();
    }

    void SpawnBattleUnits()
    {
        foreach (var id in _unitIdList)
        {
            var info = Me.GetUnit(id)!;
            var unit = Pictures.Instantiate("MutantBattleUnit", Object)!.Get<MutantBattleUnit>()!;
            var figure = Services.Unit.GetZorvikBase(info.Status.Skin, Define.ZorvikBaseType.MutantBattleUnit);
            unit.SetZorvikBase(figure);
            figure.SetParnetAndTransform(unit.Object);
            var (column, row) = (Random.Shared.Next(10, 20), Random.Shared.Next(-8, 8));
            var place = new Vector3(column, 0, 0) + new Vector3(0, Define.FieldMoveOffSet.Y, Define.FieldMoveOffSet.Z) * row - UNIT_POS;
            unit.Object.Position = place;
            unit.SortingSprites();
            (unit.HP, unit.Damage, unit.BoneValue, unit.Hurt, unit.Id) = (info.Status.Hp, info.Status.Damage, Battles.GetBones(info), 0, id);
            unit.SetTargetPosAndDir(TargetOf(place, row));
            if (IsUseBubble) unit.SetBubble();
            _battleUnitList.Add(unit);
        }
    }

    /// <summary>They stop on an arc around the boss, closer together than they came.</summary>
    static Vector3 TargetOf(Vector3 place, int row)
    {
        var y = place.Y - 0.5f * row;
        var bend = (y + UNIT_POS.Y) / 4;
        return new(-10 * (1 - MathF.Sqrt(1 - bend * bend)), y, (y - 500) * Define.FieldMoveOffSet.Z);
    }

    IEnumerator UnitMoveCo()
    {
        while (true)
        {
            foreach (var unit in _battleUnitList) unit.Move();
            yield return null;
        }
    }

    IEnumerator BossAttackCo()
    {
        _boss!.StartShadowCo();
        _boss.DoAnim("Roar");
        yield return Util.GetWait(RoarSeconds);
        while (true)
        {
            _boss.DoAnim($"{(AttackType)Random.Shared.Next(2)}");
            yield return Util.GetWait(_bossAttackDelay);
        }
    }

    public void ToggleSpeedBoost()
    {
        IsSpeedBoost = !IsSpeedBoost;
        var speed = IsSpeedBoost ? 2 : 1;
        _bossAttackDelay = AttackDelay / speed;
        _boss?.SetSpeed(speed);
        foreach (var unit in _battleUnitList) unit.SetSpeed(speed);
        GameObserver.Call(GameObserverType.Game.ON_MUATNT_BOOST);
    }

    // --- Blows

    /// <summary>A creature's bite.</summary>
    public void HitBoss(int damage, int unitId)
    {
        if (IsEndBattle) return;
        _record.Add($"A-{unitId}");
        Services.Particle.SpawnEffect(Define.EffectType.Hit, _boss!.Heart + new Vector3(Util.RandomBetween(-1.5f, 1.5f), Util.RandomBetween(-2.5f, 0.5f), 0));
        _bossStatus.Hurt = Math.Clamp(_bossStatus.Hurt + damage, 0, _bossStatus.Hp);
        if (_bossStatus.Hurt >= _bossStatus.Hp)
        {
            _boss.DoAnim("Dead");
            EndBattle();
            Win();
        }
        GameObserver.Call(GameObserverType.Game.ON_MUTANT_DAMAGE);
    }

    /// <summary>The boss's stomp reaches all who stand at it.</summary>
    public void AttackToUnit()
    {
        foreach (var unit in _battleUnitList)
            if (Vector2.Distance(Flat(unit.Object.Position), Flat(BOSS_POS)) - MutantBattleUnit.Reach <= StompRadius && unit.Hit_Jump(_bossStatus.Damage))
                _record.Add($"H-{unit.Id}");
    }

    static Vector2 Flat(Vector3 place) => new(place.X, place.Y);

    public void DeadUnit(MutantBattleUnit unit)
    {
        if (IsEndBattle) return;
        AddReward(Define.ItemType.Bone, unit.BoneValue);
        _deadUnitCount++;
        GameObserver.Call(GameObserverType.Game.ON_MUTANT_UNIT_UPDATE);
        if (_deadUnitCount < _battleUnitList.Count) return;
        EndBattle();
        Lose();
    }

    void AddReward(Define.ItemType type, int amount)
    {
        if (!IsUseBubble) _rewardDic[type] = _rewardDic.GetValueOrDefault(type) + amount;
    }

    /// <summary>What a fallen creature leaves hops, waits, and flies to the counters.</summary>
    public void SpawnItemEffect(Vector3 position, Define.ItemType type, int value)
    {
        if (IsUseBubble) return;
        var icon = Pictures.Instantiate("MutantItemEffect")!;
        icon.Get<SpriteView>()!.Sprite = Pictures.Load<Sprite>($"{type}_Icon");
        icon.Position = position;
        icon.JumpTo(position + new Vector3(Util.RandomBetween(-3, 3), 0, 0), 2, 1, 0.5f).Ease(Ease.OutSine).OnComplete(() =>
            icon.MoveTo(EFFECT_END_POS, 0.3f).Delay(0.3f).Ease(Ease.InSine).OnComplete(() =>
            {
                UI.GetSceneUI<UI_GameScene_Mutant>().RefreshDeathRewards();
                Pictures.Destroy(icon);
            }));
    }

    // --- The end

    void EndBattle()
    {
        IsEndBattle = true;
        StopRoutine(_moveCo);
        StopRoutine(_bossAttackCo);
        (_moveCo, _bossAttackCo) = (null, null);
        _boss!.Reset();
        foreach (var unit in _battleUnitList) unit.Reset();
        _bossAttackDelay = AttackDelay;
    }

    void Win()
    {
        _isWin = true;
        foreach (var unit in _battleUnitList.Where(unit => !unit.IsDead())) unit.Roar();
        StartRoutine(EndPopupDelay());
    }

    void Lose()
    {
        _isWin = false;
        _boss!.DoAnim("Roar");
        StartRoutine(EndPopupDelay());
    }
}
