namespace Game;

/// <summary>How a group looks: its creature, its ring, its level, its bar and its way.</summary>
public partial class PostApocalypseUnitGroup
{
    static readonly Color Own = new(117 / 255f, 219 / 255f, 111 / 255f);

    /// <summary>Beside the middle of the way, for those who walk it together. Everybody's level and bar stay free.</summary>
    static readonly Vector2[] _lanes = [new(0, 0), new(-2.6f, -1.2f), new(2.6f, -1.2f), new(-2, 2.2f), new(2, 2.2f)];

    ZorvikBase? _zorvikBase;
    SceneObject _body = null!, _marks = null!;
    Label _nameText = null!;
    SpriteView _bubbleSprite = null!;
    HpBar _hpBar = null!;
    Collider _collider = null!;
    LineView? _arrow;

    protected override void OnCreate()
    {
        (_body, _marks) = (Object.Child("Body")!, Object.Child("Marks")!);
        _bubbleSprite = _body.Child("Bubble")!.Get<SpriteView>()!;
        _nameText = Part<Label>("NameText");
        _hpBar = Object.GetInChildren<HpBar>(inactive: true)!;
        _collider = Get<Collider>()!;
    }

    protected override void OnDestroy() => Pictures.Destroy(_arrow?.Object);

    public void SetZorvikBase(ZorvikBase figure, bool isBubble)
    {
        _zorvikBase = figure;
        figure.SetParnetAndTransform(_body.Child("Figure")!);
        this.isBubble = isBubble;
        _bubbleSprite.Object.Active = isBubble;
    }

    /// <summary>Seen or not, it goes on with what it does.</summary>
    public void ActiveGroup(bool isActive) => _body.Active = _marks.Active = isActive;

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
        var order = PostApocalypseSorting.Order(_body.Position.Y, 50);
        _zorvikBase?.SetSortingOrder(order);
        _bubbleSprite.Order = order + 1;
    }

    /// <summary>Leaves its place to the eye only, so that everybody is seen.</summary>
    public void StepAside(Vector2 offset)
    {
        var place = PostApocalypseDefine.MoveOffSet * new Vector3(offset.X, offset.Y, offset.Y);
        foreach (var part in new[] { _body, _marks })
        {
            Tweens.Kill(part);
            part.MoveLocalTo(place, 0.3f).Ease(Ease.OutCubic);
        }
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
