namespace Game;

/// <summary>Throws stones at those who come too near. When, the server decides.</summary>
public class TribeCatapult : TribeStructure<CatapultComponentData>
{
    const float ArmSeconds = 0.15f, RestSeconds = 1;

    Tween? _swing;

    public override TribeItemType GetStructureType() => TribeItemType.StructureCatapult;

    protected override string InfoPopup => "CatapultInfo_Popup";

    public void CatapultAttack(TilePosition target)
    {
        if (Services.TribeField.GetTile(target) is not { } tile) return;
        SetRotation(tile.Position);
        Swing();
        if (Pictures.Instantiate(nameof(ClawProjectile)) is { } stone)
        {
            stone.Position = Object.Position + new Vector3(0, 2.85f, 0);
            stone.Get<ClawProjectile>()!.Shot(tile);
        }
        if (Util.InCameraTransform(Object)) Managers.Global.Sound.Play("CatapultShot", 0.7f);
    }

    /// <summary>It is drawn looking left.</summary>
    void SetRotation(Vector3 target) => Object.Child("Body")!.LocalScale = new(Object.Position.X > target.X ? 1 : -1, 1, 1);

    /// <summary>The arm flies up and comes slowly back.</summary>
    void Swing()
    {
        var picture = Object.FindChild("Catapult")!.Get<SpriteView>()!;
        _swing?.Kill();
        picture.Sprite = Pictures.Load<Sprite>("Tribe_Catapult_Fired");
        picture.Object.LocalAngles = new(0, 0, 6);
        picture.Object.TurnTo(Vector3.Zero, ArmSeconds);
        _swing = Tweens.Value(this, RestSeconds, _ => { }).OnComplete(() => picture.Sprite = Pictures.Load<Sprite>("Tribe_Catapult"));
    }
}
