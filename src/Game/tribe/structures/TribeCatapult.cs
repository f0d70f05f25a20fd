namespace Game;

/// <summary>Throws stones at those who come too near. When, the server decides.</summary>
public class TribeCatapult : TribeStructure<CatapultComponentData>
{
    const float ArmSeconds = 0.15f, RestSeconds = 1;

    static readonly Color Empty = Color.Parse("#FF8A7A");

    Tween? _swing;
    SpriteView _projectileImage = null!;
    Label _projectileCountText = null!;

    public override TribeItemType GetStructureType() => TribeItemType.StructureCatapult;

    protected override string InfoPopup => "CatapultInfo_Popup";

    protected override void OnCreate() =>
        (_projectileImage, _projectileCountText) = (Part<SpriteView>("ProjectileImage"), Part<Label>("ProjectileCountText"));

    public override void Init(ComponentData data)
    {
        base.Init(data);
        SettingProjectileCount();
    }

    public void SetAmmo(Dictionary<TribeAmmoType, int>? ammo)
    {
        Data.Ammo = ammo;
        SettingProjectileCount();
    }

    /// <summary>Its tribe sees what it throws next, and how often it can still throw.</summary>
    public void SettingProjectileCount()
    {
        var loaded = Data.Ammo?.Where(kind => kind.Value > 0).OrderBy(kind => kind.Key).ToList() ?? [];
        Part("Ammo").Active = IsMyTribe;
        _projectileCountText.Text = $"{loaded.Sum(kind => kind.Value)}";
        _projectileCountText.Color = loaded.Count > 0 ? Color.White : Empty;
        _projectileImage.Sprite = Pictures.GetTribeItemSprite((TribeItemType)(loaded.Count > 0 ? loaded[0].Key : TribeAmmoType.AmmoClaw));
    }

    public void CatapultAttack(TilePosition target, TribeAmmoType ammo)
    {
        if (Services.TribeField.GetTile(target) is not { } tile) return;
        SetRotation(tile.Position);
        Swing();
        if (ammo is TribeAmmoType.AmmoMetal or TribeAmmoType.AmmoRealMetal) InstantiateMetalProjectile(tile);
        else InstantiateClawProjectile(tile);
        if (Util.InCameraTransform(Object)) Managers.Global.Sound.Play("CatapultShot", 0.7f);
    }

    void InstantiateClawProjectile(TribeTile tile) => Launch(nameof(ClawProjectile), tile);

    void InstantiateMetalProjectile(TribeTile tile) => Launch("MetalProjectile", tile);

    void Launch(string template, TribeTile tile)
    {
        if (Pictures.Instantiate(template) is not { } projectile) return;
        projectile.Position = Object.Position + new Vector3(0, 2.85f, 0);
        projectile.Get<ClawProjectile>()!.Shot(tile);
    }

    /// <summary>It is drawn looking left.</summary>
    void SetRotation(Vector3 target) => Object.Child("Body")!.LocalScale = new(Object.Position.X > target.X ? 1 : -1, 1, 1);

    /// <summary>The arm flies up and comes slowly back.</summary>
    void Swing()
    {
        var picture = Part<SpriteView>("Catapult");
        _swing?.Kill();
        picture.Sprite = Pictures.Load<Sprite>("Tribe_Catapult_Fired");
        picture.Object.LocalAngles = new(0, 0, 6);
        picture.Object.TurnTo(Vector3.Zero, ArmSeconds);
        _swing = Tweens.Value(this, RestSeconds, _ => { }).OnComplete(() => picture.Sprite = Pictures.Load<Sprite>("Tribe_Catapult"));
    }
}
