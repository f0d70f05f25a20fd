using System.Collections;

namespace Game;

/// <summary>Throws claws at whoever comes within two tiles.</summary>
public class PostApocalypseCatapult : PostApocalypseStructure
{
    const float Reload = 4, Watch = 1, ArmSeconds = 0.2f, SwingSeconds = 0.15f, RestSeconds = 1, Top = 4;

    PostApocalypseTile _currentTile = null!;
    PostApocalypseTile? _targetTile;

    /// <summary>The nearest first, and at last its own.</summary>
    List<PostApocalypseTile> _attackableTiles = [];

    protected override int FullHp => Stage.postApocalypseState.CatapultHp;

    /// <summary>What turns to the target.</summary>
    SceneObject _catapultParent => Object.Child("Body")!;

    public override void Init(PostApocalypseTile tile, int hurt)
    {
        base.Init(tile, hurt);
        _currentTile = tile;
        _attackableTiles = [.. Services.postApocalypseField.GetAttackableTiles(tile), tile];
        if (Object.IsActive) StartRoutine(WatchCo());
    }

    IEnumerator WatchCo()
    {
        while (true)
        {
            var target = Stage.stageEnd ? null : _targetTile is { IsHasPlayerUnit: true } ? _targetTile : _attackableTiles.Find(tile => tile.IsHasPlayerUnit);
            if (target != null) CatapultAttack(target);
            yield return Util.GetWait(target != null ? Reload : Watch);
        }
    }

    void CatapultAttack(PostApocalypseTile target)
    {
        _targetTile = target;
        // It is drawn looking right.
        _catapultParent.LocalScale = new(Object.Position.X > target.Position.X ? -1 : 1, 1, 1);
        var arm = _catapultParent.Child("Arm")!;
        Tweens.Kill(arm);
        arm.TurnTo(new(0, 0, -50), SwingSeconds).Delay(ArmSeconds - SwingSeconds).OnComplete(() => arm.TurnTo(Vector3.Zero, RestSeconds));
        TaskUtil.TaskDelay(this, ArmSeconds, () => InstantiateClawProjectile(target));
        if (Util.InCameraTransform(Object)) Managers.Global.Sound.Play("CatapultShot", 0.7f);
    }

    void InstantiateClawProjectile(PostApocalypseTile target)
    {
        if (!_currentTile.IsVisibleTile) return;
        var claws = Pictures.Instantiate(nameof(PostApocalypseClawProjectile), Services.postApocalypseField.Map)!;
        claws.Position = Object.Position.AddY(Top);
        claws.Get<PostApocalypseClawProjectile>()!.Shot(target);
    }
}

/// <summary>A handful of claws in the air.</summary>
public class PostApocalypseClawProjectile : Component
{
    const float Height = 5;

    public void Shot(PostApocalypseTile target) => Object.JumpTo(target.Position, Height, 1, 1).Ease(Ease.Linear).OnComplete(() =>
    {
        if (target.IsNearCamera) Managers.Global.Sound.Play("Projectile", 0.7f);
        target.AttackedTile(Services.postApocalypse.postApocalypseState.CatapultDamage, Define.EffectType.ClawProjectileParticle,
            PostApocalypseTile.ByCatapult);
        Pictures.Destroy(Object);
    });
}
