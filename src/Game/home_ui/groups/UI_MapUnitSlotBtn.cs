namespace Game;

/// <summary>One place of a group that is being put together: its creature, or a plus sign.</summary>
public class UI_MapUnitSlotBtn : Component
{
    UI_UnitImage _unitImgae = null!;
    SceneObject _plusImage = null!;

    /// <summary>The set-up screen says what a tap does.</summary>
    public Button Button { get; private set; } = null!;

    protected override void OnCreate()
    {
        Button = Get<Button>()!;
        _unitImgae = Object.Child(0)!.Get<UI_UnitImage>()!;
        _plusImage = Object.Child(1)!;
    }

    public void SetTribeUnitGroupSkin(Skin skin)
    {
        _unitImgae.SetUnitInfo(skin);
    }

    public void SetBaseUnit()
    {
        _unitImgae.SetBaseUnit();
    }

    public void SelectedUnit() => Show(isTaken: true);

    public void Clear() => Show(isTaken: false);

    void Show(bool isTaken)
    {
        _unitImgae.Object.Active = isTaken;
        _plusImage.Active = !isTaken;
    }
}
