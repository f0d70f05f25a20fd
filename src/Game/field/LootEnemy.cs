namespace Game;

/// <summary>
/// One guard of a loot point. What it has taken is known to the server; while a battle is played back, it counts the blows by itself.
/// </summary>
public class LootEnemy : Fighter
{
    const int BellyPart = 9;

    // Parts of the figure, by place.
    static readonly int[] _bodyIndex = [1, 4, 8, 10, 11];
    static readonly (int Part, string Category)[] _patternParts = [(7, "Body"), (0, "Arm"), (3, "Leg")], _skinParts = [(6, "Body"), (5, "Head"), (2, "Leg")];

    int _lootIndex, _lootEnemyIndex, _fakeHP, _fakeHurt;
    SpriteView[] _mySprites = [];
    SpriteView _shadow = null!;
    SceneObject _hpBar = null!;
    Animator _myAnim = null!;
    SortGroup _sortingGroup = null!;

    public SceneObject Body { get; private set; } = null!;

    /// <summary>Wears the special look of its point, and shows it.</summary>
    public bool IsMutation { get; private set; }

    public LootPointStatus LootPointStatus => Me.Map.LootPoints[_lootIndex].Status;

    public void SetInfo(int lootIndex, int enemyIndex)
    {
        (_lootIndex, _lootEnemyIndex) = (lootIndex, enemyIndex);
        (_fakeHP, _fakeHurt) = (LootPointStatus.Hp, LootPointStatus.Hurts[enemyIndex]);
    }

    protected override void OnCreate()
    {
        Body = Object.Child(0)!;
        _mySprites = [.. Enumerable.Range(0, Body.ChildCount - 1).Select(i => Body.Child(i)!.Get<SpriteView>()!)];
        (_myAnim, _sortingGroup) = (Body.Get<Animator>()!, Body.Get<SortGroup>()!);
        _hpBar = Object.Child(1)!.Child(0)!;
        _shadow = Object.Child(2)!.Get<SpriteView>()!;
    }

    /// <summary>Takes its place, in the look of its point.</summary>
    public void Settle(int lootIndex, int enemyIndex)
    {
        SetInfo(lootIndex, enemyIndex);
        SetRotation(Object.LocalPosition.X > 0);
        InitSpriteResolver();
        SortingSprites();
    }

    public void SetRotation(bool isRight) => Turn(Body, _shadow.Object, isRight);

    // --- The look

    Skin Skin => LootPointStatus.HasSkins[_lootEnemyIndex] && LootPointStatus.Skin is { } skin ? skin : new();

    /// <summary>Of several special traits only one is seen.</summary>
    public void InitSpriteResolver()
    {
        var skin = Skin;
        if (!skin.IsMutation()) return;
        IsMutation = true;
        if (skin.IsBodyMutation()) SettingBodyColor(skin);
        else if (skin.PatternNum > 0) SettingPattern(skin);
        else SettingSkin(skin);
    }

    void SettingBodyColor(Skin skin)
    {
        foreach (var part in _bodyIndex) _mySprites[part].Color = Looks.GetColor(skin.BodyColorNum);
        _mySprites[BellyPart].Color = Looks.GetColor(skin.BellyColorNum);
    }

    void SettingPattern(Skin skin)
    {
        foreach (var (part, category) in _patternParts)
        {
            Wear(part, Services.Unit.PatternSet, category, skin.PatternNum);
            _mySprites[part].Color = Looks.GetColor(skin.PatternColorNum);
        }
    }

    void SettingSkin(Skin skin)
    {
        foreach (var (i, (part, category)) in _skinParts.Index()) Wear(part, Services.Unit.DefaultSkinSet, category, skin.Parts[i]);
    }

    void Wear(int part, SpriteLibrary library, string category, int number)
    {
        _mySprites[part].Object.Active = number > 0;
        if (number > 0) _mySprites[part].Sprite = library.Get(category, $"{number}");
    }

    public override void SetShadow(bool isBattle) => _shadow.Sprite = Pictures.Load<Sprite>(isBattle ? "Shadow_Red" : "Shadow");

    public override void SortingSprites()
    {
        _sortingGroup.Order = FieldGround.Order(Object.Position.Y);
    }

    // --- The battle

    public override void DoAnim(string anim)
    {
        if (!_myAnim.IsEffective) return;
        _myAnim.Play(anim);
        if (anim == "Attack") FieldGround.PlayBite(this);
    }

    /// <summary>As the server knows it.</summary>
    public bool IsDead() => LootPointStatus.Hurts[_lootEnemyIndex] >= LootPointStatus.Hp;

    /// <summary>As far as the battle has been shown.</summary>
    public bool IsFakeDead() => _fakeHurt >= _fakeHP;

    public void FakeHit(int damage)
    {
        if (Object.IsActive) _myAnim.Play("Hit");
        _fakeHurt += Math.Min(damage, _fakeHP - _fakeHurt);
        if (IsFakeDead()) HideHPBar();
        else ShowHPBar();
        Services.Particle.SpawnEffect(Define.EffectType.Hit, Object.Position);
    }

    public void ShowHPBar()
    {
        _hpBar.Parent!.Active = true;
        _hpBar.LocalScale = new((float)(_fakeHP - _fakeHurt) / _fakeHP, 1, 1);
    }

    public void HideHPBar()
    {
        _hpBar.Parent!.Active = false;
        _hpBar.LocalScale = Vector3.One;
    }
}
