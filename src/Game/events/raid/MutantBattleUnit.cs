namespace Game;

/// <summary>A creature in the raid: it runs to the boss, bites until it is stomped, flies, gets up, and runs again.</summary>
public class MutantBattleUnit : BattleUnit
{
    /// <summary>A stomp need not reach its middle.</summary>
    public const float Reach = 0.85f;

    const float Near = 0.1f, GraveSeconds = 0.3f;

    /// <summary>The part of a figure that a bubble surrounds.</summary>
    const int Trunk = 12;

    readonly float _speed = 3;
    Vector3 _targetPos, _dir;
    bool _isMove, _isHit, _isAttack;
    float _pushSpeed = 1, _playSpeed = 1;
    SpriteView _cemetery = null!;
    SceneObject? _bubbleObject;

    /// <summary>What it leaves when it falls.</summary>
    public int BoneValue { get; set; }

    public bool IsBubble { get; set; }

    ZorvikBase Figure => GetZorvikBase()!;

    protected override void OnCreate()
    {
        base.OnCreate();
        _cemetery = Part<SpriteView>("Cemetery");
    }

    /// <summary>Whoever stands lower stands in front.</summary>
    public override void SortingSprites() => GetZorvikBase()?.SetSortingOrder(Define.FieldDefaultSortingValue - (int)((Object.Position.Y - 500) * 100));

    public void SetTargetPosAndDir(Vector3 target)
    {
        Figure.SetAnimSpeed(Util.RandomBetween(1, 1.2f));
        var way = target - Object.Position;
        (_targetPos, _dir) = (target, way.Length() > 1e-5f ? Vector3.Normalize(way) : Vector3.Zero);
        _cemetery.Order = Figure.GetSortingOrder();
        Figure.Object.GetOrAdd<MutantBattleUnit_AnimEvent>().SetDamageAndAction(Damage, Id, StandUp, Groggy, AttackCheck);
        _isMove = true;
    }

    /// <summary>Once a frame.</summary>
    public void Move()
    {
        var step = (float)Time.Delta * _speed * _playSpeed;
        if (_isMove)
        {
            var way = _targetPos - Object.Position;
            Object.Position = way.Length() <= step ? _targetPos : Object.Position + Vector3.Normalize(way) * step;
            if (Vector3.Distance(Object.Position, _targetPos) < Near) StartAttack();
        }
        else if (_isHit)
        {
            Object.Position -= _dir * step * _pushSpeed;
        }
    }

    public void StartAttack()
    {
        _isMove = false;
        Figure.DoAnim("Attack");
    }

    public void AttackCheck() => _isAttack = true;

    /// <summary>The boss stomps. Only those feel it who have bitten since the last time.</summary>
    public bool Hit_Jump(int damage)
    {
        if (_isHit || _isMove || !_isAttack) return false;
        Hurt = Math.Min(Hurt + damage, HP);
        (_isAttack, _isMove, _isHit) = (false, false, true);
        Figure.DoAnim($"Hit_Jump{Random.Shared.Next(1, 4)}");
        _pushSpeed = Util.RandomBetween(1, 4);
        Figure.SetAnimSpeed((2 - 0.25f * _pushSpeed) * _playSpeed);
        if (IsDead()) Services.MutantBoss.DeadUnit(this);
        ShowHPBar();
        return true;
    }

    /// <summary>It has landed.</summary>
    public void Groggy() => _isHit = false;

    public void StandUp()
    {
        if (Hurt >= HP)
        {
            Fall();
            return;
        }
        Figure.SetAnimSpeed(_playSpeed);
        if (Services.MutantBoss.IsEndBattle) return;
        Figure.DoAnim_CrossFade("Run");
        _isMove = true;
    }

    void Fall()
    {
        Services.MutantBoss.SpawnItemEffect(Object.Position, Define.ItemType.Bone, BoneValue);
        Shadow.Object.Active = false;
        CloseHPBar();
        if (IsBubble)
        {
            DestroyBubble();
            Services.Particle.SpawnEffect(Define.EffectType.BubbleExplosion, Object.Position);
            IsBubble = false;
            return;
        }
        Figure.Object.ScaleTo(0, GraveSeconds).Ease(Ease.InBack).OnComplete(() =>
        {
            _cemetery.Object.Active = true;
            _cemetery.Object.ScaleTo(1.2f, GraveSeconds).Ease(Ease.OutBack);
        });
    }

    public void SetBubble()
    {
        IsBubble = true;
        _bubbleObject = new SceneObject("Bubble", Figure.Object.Child(Trunk)!) { LocalScale = new(2.2f), LocalPosition = new(0.52f, 0.25f, 0) };
        var bubble = _bubbleObject.Add<SpriteView>();
        (bubble.Sprite, bubble.Order, bubble.Color) = (Pictures.Load<Sprite>("MBR_Bubble"), 20, Color.White.WithAlpha(0.5f));
    }

    public void DestroyBubble()
    {
        Pictures.Destroy(_bubbleObject);
        _bubbleObject = null;
    }

    public void Roar()
    {
        Figure.SetAnimSpeed(_playSpeed);
        Figure.StopAnim();
        Figure.DoAnim("Roar");
    }

    public void SetSpeed(float speed) => _playSpeed = speed;

    public void Reset()
    {
        (_playSpeed, IsBubble) = (1, false);
        DestroyBubble();
    }
}
