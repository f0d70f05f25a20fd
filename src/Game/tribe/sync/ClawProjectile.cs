namespace Game;

/// <summary>A stone in the air. It lands a second later.</summary>
public class ClawProjectile : Component
{
    const float Height = 5, FlightSeconds = 1;

    /// <summary>So many places behind it are remembered.</summary>
    const int Trail = 18;

    readonly List<Vector3> _way = [];

    public Define.EffectType Burst { get; set; } = Define.EffectType.ClawProjectileParticle;

    public void Shot(TribeTile tile)
    {
        foreach (var view in Object.GetAllInChildren<Visual>()) view.Order = TribeSorting.Order(tile.Position.Y, TribeSorting.Above);
        _way.Clear();
        if (Pictures.Instantiate("TribeLanding", Services.TribeField.Things) is { } ring)
        {
            ring.Position = tile.Position;
            Assets.ReleaseAfter(ring, FlightSeconds);
        }
        Object.JumpTo(tile.Position, Height, 1, FlightSeconds).Ease(Ease.Linear).Real().OnComplete(() =>
        {
            Land(tile);
            Pictures.Destroy(Object);
        });
    }

    protected override void OnLateUpdate()
    {
        if (_way.Count == Trail) _way.RemoveAt(0);
        _way.Add(Object.Position);
        Object.Child("Trail")?.Get<LineView>()?.Points = [.. _way.Select(place => place - Object.Position)];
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
