namespace Game;

/// <summary>A stone in the air. It lands a second later.</summary>
public class ClawProjectile : Component
{
    const float Height = 5;

    public Define.EffectType Burst { get; set; } = Define.EffectType.ClawProjectileParticle;

    public void Shot(TribeTile tile)
    {
        foreach (var view in Object.GetAllInChildren<Visual>()) view.Order = TribeSorting.Order(tile.Position.Y, TribeSorting.Above);
        Object.JumpTo(tile.Position, Height, 1, 1).Ease(Ease.Linear).Real().OnComplete(() =>
        {
            Land(tile);
            Pictures.Destroy(Object);
        });
    }

    void Land(TribeTile tile)
    {
        // The field may have gone meanwhile.
        if (Services.TribeField.GetTile(tile.Pos) != tile) return;
        tile.HitTile();
        Services.Particle.SpawnEffect(Burst, tile.Position);
        if (Util.InCameraTransform(tile.Position)) Managers.Global.Sound.Play("Projectile", 0.7f);
    }
}
