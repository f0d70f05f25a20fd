namespace Game;

/// <summary>How a group looks: its creature, its ring, its level, its bar and its way.</summary>
public partial class PostApocalypseUnitGroup
{
    static readonly Color Own = new(117 / 255f, 219 / 255f, 111 / 255f);

    ZorvikBase? _zorvikBase;
    SceneObject _body = null!;
    Label _nameText = null!;
    HpBar _hpBar = null!;
    Collider _collider = null!;
    LineView? _arrow;

    protected override void OnCreate()
    {
        _body = Object.Child("Body")!;
        _nameText = Object.FindChild("NameText")!.Get<Label>()!;
        _hpBar = Object.GetInChildren<HpBar>(inactive: true)!;
        _collider = Get<Collider>()!;
        _collider.Enabled = false;
    }

    protected override void OnDestroy() => Pictures.Destroy(_arrow?.Object);

    public void SetZorvikBase(ZorvikBase figure, bool isBubble)
    {
        _zorvikBase = figure;
        figure.SetParnetAndTransform(_body.Child("Figure")!);
        this.isBubble = isBubble;
        _body.Child("Bubble")!.Active = isBubble;
    }

    /// <summary>Before its object goes.</summary>
    public void DestroyZorvikBase()
    {
        if (_zorvikBase == null) return;
        _zorvikBase.Reset();
        Pictures.Destroy(_zorvikBase.Object);
        _zorvikBase = null;
    }

    public void DoAnim(string anim)
    {
        if (!Object.IsActive || IsDead && anim != "Dead") return;
        _zorvikBase?.StopAnim();
        _zorvikBase?.DoAnim(anim);
    }

    public void SetGroupName()
    {
        _nameText.Text = $"Lv{Data.GetGroupLevel()}";
        _nameText.Color = PostApocalypseDefine.GroupNameColor[IsMyGroup ? 0 : 2];
        _nameText.OutlineColor = Color.Parse(IsMyGroup ? "#42281F" : "#FFF8E9");
        _body.Child("Ring")!.Get<SpriteView>()!.Sprite = Pictures.Load<Sprite>(IsMyGroup ? "Waste_Ring_Own" : "Waste_Ring_Enemy");
    }

    public void ShowHPBar() => _hpBar.Show((float)(TotalHP - TotalHurt) / TotalHP);

    public void CloseHPBar() => _hpBar.Close();

    public void CheckHurt()
    {
        if (TotalHurt > 0) ShowHPBar();
        else CloseHPBar();
    }

    public void SortingSprites()
    {
        var order = PostApocalypseSorting.Order(Object.Position.Y, 50);
        _zorvikBase?.SetSortingOrder(order);
        _body.Child("Bubble")!.Get<SpriteView>()!.Order = order + 1;
    }

    // --- The way

    void SetArrow()
    {
        _arrow ??= Pictures.Instantiate("WastePath", Field.Map)!.Get<LineView>()!;
        _arrow.Object.Active = true;
        _arrow.Color = Own;
        var origin = _arrow.Object.Position;
        _arrow.Points = [.. _path.Select(tile => tile.Position - origin)];
    }
}
