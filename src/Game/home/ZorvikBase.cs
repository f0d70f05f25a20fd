using System.Collections;

namespace Game;

/// <summary>
/// The figure of a creature, wherever one is shown: twelve parts that take the colours, the pattern and the skins
/// of its look, and a face that nobody tints.
/// </summary>
public class ZorvikBase : Component
{
    public enum SpriteTag
    {
        Pattern_Arm, R_Arm, Skin_Leg, Pattern_Leg, R_Leg, Skin_Head, Skin_Body, Pattern_Body, Body, Belly, L_Leg, L_Arm,
    }

    const float SameColor = 1e-10f;

    static readonly int[] _bodyIndex = [1, 4, 8, 10, 11];

    /// <summary>The sprite-library categories of the skin's three parts.</summary>
    static readonly (SpriteTag Part, string Category)[] _skinCategory =
        [(SpriteTag.Skin_Body, "Body"), (SpriteTag.Skin_Head, "Head"), (SpriteTag.Skin_Leg, "Leg")];

    static readonly (SpriteTag Part, string Category)[] _patternCategory =
        [(SpriteTag.Pattern_Body, "Body"), (SpriteTag.Pattern_Arm, "Arm"), (SpriteTag.Pattern_Leg, "Leg")];

    /// <summary>Which animations a kind of figure uses and how it stands below its owner.</summary>
    static readonly Dictionary<Define.ZorvikBaseType, (string Controller, Vector3 Position, float Turn, float Scale)> Kinds = new()
    {
        [Define.ZorvikBaseType.Unit] = ("UnitAnim", new(-0.111f, 0.395f, 0), 0, 0.4f),
        [Define.ZorvikBaseType.HuntingUnit] = ("UnitGroupAnim", new(-0.092f, 0.454f, 0), 0, 0.5f),
        [Define.ZorvikBaseType.BattleUnit] = ("UnitAnim", Vector3.Zero, 0, 0.5f),
        [Define.ZorvikBaseType.MutantBattleUnit] = ("MutantBattleUnitAnim", Vector3.Zero, 180, 0.5f),
        [Define.ZorvikBaseType.TribeUnitGroup] = ("TribeAnim", new(-0.06f, 0.4f, 0), 0, 0.4f),
        [Define.ZorvikBaseType.PostApocalypseUnitGroup] = ("PostApocalypseAnim", new(0, 0.454f, 0), 0, 0.5f),
    };

    readonly HashSet<int> _animationCheckValue = [];
    SpriteView[] _mySprites = [];
    Animator _myAnim = null!;
    SortGroup _sortingGroup = null!;
    Skin _skin = new();
    Define.ZorvikBaseType _baseType;
    int _animationIndex;

    /// <summary>Shows the look that it was given last.</summary>
    bool _isDressed;

    Vector3 _defaultLocalPos, _defaultLocalRot, _defaultLocalScale = Vector3.One;

    bool _isAnimationSkin => _animationCheckValue.Count > 0;

    SpriteView Part(SpriteTag tag) => _mySprites[(int)tag];

    public void Init(Skin skin, Define.ZorvikBaseType type)
    {
        _mySprites = [.. Enumerable.Range(0, Object.ChildCount - 1).Select(i => Object.Child(i)!.Get<SpriteView>()!)];
        _myAnim = Get<Animator>()!;
        _sortingGroup = Get<SortGroup>()!;
        (_skin, _baseType) = (skin, type);
        SetAnimator(type);
        StartRoutine(SettingCo(isFirstLoad: true));
    }

    /// <summary>Who was hidden before that had time for it would stay white.</summary>
    protected override void OnEnable()
    {
        if (!_isDressed && _mySprites.Length > 0) StartRoutine(SettingCo(isFirstLoad: false));
    }

    IEnumerator SettingCo(bool isFirstLoad)
    {
        if (isFirstLoad) yield return null;
        SetBodyColor(_skin);
        SetPattern(_skin);
        SetSkin(_skin);
        _isDressed = true;
        yield return null;
        // The reveal of a new creature shows it whatever the home filter says.
        if (Managers.Game?.UI.newUnit is not { Object.IsActive: true }) Object.GetInParent<Unit>()?.SetVisible();
    }

    public void SetAnimator(Define.ZorvikBaseType type)
    {
        if (Kinds.TryGetValue(type, out var kind)) _myAnim.Controller = Services.Unit.AnimDic[kind.Controller];
    }

    public void SetParnetAndTransform(SceneObject parent)
    {
        Object.SetParent(parent, keepWorld: false);
        if (Kinds.TryGetValue(_baseType, out var kind))
            (_defaultLocalPos, _defaultLocalRot, _defaultLocalScale) = (kind.Position, new Vector3(0, kind.Turn, 0), new Vector3(kind.Scale));
        Object.LocalPosition = _defaultLocalPos;
        Object.LocalAngles = _defaultLocalRot;
        Object.LocalScale = _defaultLocalScale;
    }

    public (Vector3 Position, Quaternion Rotation, Vector3 Scale) GetDefaultLocalTRS() =>
        (_defaultLocalPos, Turn.FromAngles(_defaultLocalRot), _defaultLocalScale);

    // --- The look

    public void SetBodyColor(Skin skin)
    {
        foreach (var i in _bodyIndex) _mySprites[i].Color = Looks.GetColor(skin.BodyColorNum);
        Part(SpriteTag.Belly).Color = Looks.GetColor(skin.BellyColorNum);
    }

    public void SetPattern(Skin skin)
    {
        foreach (var (tag, category) in _patternCategory)
        {
            var part = Part(tag);
            part.Object.Active = skin.PatternNum > 0;
            if (skin.PatternNum <= 0) continue;
            part.Sprite = Services.Unit.PatternSet.Get(category, $"{skin.PatternNum}");
            part.Color = Looks.GetColor(skin.PatternColorNum);
        }
    }

    public void SetSkin(Skin skin)
    {
        _animationCheckValue.Clear();
        foreach (var (i, id) in skin.Parts.Index())
        {
            var part = Part(_skinCategory[i].Part);
            part.Object.Active = id > 0;
            if (Looks.IsAnimated(id)) _animationCheckValue.Add(i);
            else if (id > 0) part.Sprite = Services.Unit.DefaultSkinSet.Get(_skinCategory[i].Category, $"{id}");
        }
        if (_isAnimationSkin) Services.Unit.AddAnimationZorvikBase(this);
    }

    /// <summary>Puts back whatever no longer shows the creature's look.</summary>
    public void CheckSrpite()
    {
        if (_mySprites.Length == 0) return;
        if (!IsCorrectBodyColor()) SetBodyColor(_skin);
        SetPattern(_skin);
        SetSkin(_skin);
    }

    public bool IsCorrectBodyColor()
    {
        bool Shows(SpriteView part, int number)
        {
            var (a, b) = (part.Color, (Color)Looks.GetColor(number));
            return new Vector4(a.R - b.R, a.G - b.G, a.B - b.B, a.A - b.A).LengthSquared() < SameColor;
        }

        return _bodyIndex.All(i => Shows(_mySprites[i], _skin.BodyColorNum)) && Shows(Part(SpriteTag.Belly), _skin.BellyColorNum);
    }

    /// <summary>The next frame of every skin part that moves.</summary>
    public void SkinAnimation()
    {
        if (!Object.IsActive) return;
        var ids = _skin.Parts;
        foreach (var i in _animationCheckValue)
            Part(_skinCategory[i].Part).Sprite =
                Assets.Get<SpriteLibrary>($"AnimationSkinSet_{ids[i] - Looks.FirstAnimated}")?.Get(_skinCategory[i].Category, $"{_animationIndex}");
        _animationIndex = (_animationIndex + 1) % Define.AnimationSkinFrameCount;
    }

    // --- Movement

    bool CanMove => Object.IsActive && _myAnim.Enabled;

    public void DoAnim(string anim)
    {
        if (CanMove) _myAnim.Play(anim);
    }

    public void DoAnim_CrossFade(string anim)
    {
        if (CanMove) _myAnim.CrossFade(anim, 0.3f);
    }

    public void StopAnim() => _myAnim.Stop();

    public void SetAnimSpeed(float speed) => _myAnim.Speed = speed;

    public void SetSortingOrder(int order) => _sortingGroup.Order = order;

    public int GetSortingOrder() => _sortingGroup.Order;

    /// <summary>The face goes with the parts, or it would stay behind in the other picture.</summary>
    public void SettingLayer(int layer) => Object.SetLayer(layer);
}
