namespace Game;

/// <summary>One creature of a group that fights.</summary>
public class BattleUnit : Fighter
{
    const float BarScale = 0.4f, BarStart = 0.2f, BarSeconds = 0.2f;

    ZorvikBase? _zorvikBase;
    SceneObject _hpBar = null!;
    Tween? _hpBarTween;
    SpriteView? _shadow;

    protected SpriteView Shadow => _shadow!;

    /// <summary>From empty to full.</summary>
    public Gradient HPBarGradient { get; set; } = new((0, Color.White));

    public int Id { get; set; }

    public int HP { get; set; }

    public int Damage { get; set; }

    /// <summary>Taken in this battle.</summary>
    public int Hurt { get; set; }

    SceneObject Bar => _hpBar.Parent!;

    protected override void OnCreate()
    {
        _hpBar = Part("HPBody");
        _shadow = Part("Shadow").Get<SpriteView>();
    }

    public void SetZorvikBase(ZorvikBase zorvikBase)
    {
        _zorvikBase = zorvikBase;
        SortingSprites();
    }

    public ZorvikBase? GetZorvikBase() => _zorvikBase;

    public override void SortingSprites()
    {
        _zorvikBase?.SetSortingOrder(FieldGround.Order(Object.Position.Y));
    }

    public override void DoAnim(string anim)
    {
        if (!Object.IsActive) return;
        _zorvikBase?.DoAnim(anim);
        if (anim == "Attack") FieldGround.PlayBite(this);
    }

    public void Hit(int damage)
    {
        _zorvikBase?.DoAnim("Hit");
        Hurt = Math.Min(Hurt + damage, HP);
        ShowHPBar();
        Services.Particle.SpawnEffect(Define.EffectType.Hit, Object.Position.AddY(0.5f));
    }

    public bool IsDead()
    {
        if (Hurt < HP) return false;
        CloseHPBar();
        return true;
    }

    public void ShowHPBar()
    {
        _hpBarTween?.Kill();
        Bar.LocalScale = new(BarStart);
        _hpBarTween = Bar.ScaleTo(BarScale, BarSeconds).Ease(Ease.OutBack);
        Bar.Active = true;
        var left = (float)(HP - Hurt) / HP;
        _hpBar.LocalScale = new(left, 1, 1);
        _hpBar.Child(0)!.Get<SpriteView>()!.Color = HPBarGradient.At(left);
    }

    public void CloseHPBar()
    {
        _hpBarTween?.Kill();
        _hpBarTween = Bar.ScaleTo(0, BarSeconds).Ease(Ease.InBack).OnComplete(() => Bar.Active = false);
    }

    public override void SetShadow(bool isBattle)
    {
        _shadow!.Sprite = Pictures.Load<Sprite>(isBattle ? "Shadow_Blue" : "Shadow");
    }

    public void SetRotation(bool isRight)
    {
        if (_zorvikBase != null && _shadow != null) Turn(_zorvikBase.Object, _shadow.Object, isRight);
    }
}
