namespace Game;

/// <summary>The picture of a creature on any screen, painted from its look.</summary>
public class UI_UnitImage : Component
{
    static readonly string[] _partNames = ["Body", "Head", "Leg"];

    Image _belly = null!, _body = null!, _pattern = null!;

    /// <summary>Eyes and mouth belong to no part of the look. They only follow its light.</summary>
    Image? _face;
    readonly Image[] _skins = new Image[3];
    readonly Animator?[] _animators = new Animator?[3];

    protected override void OnCreate()
    {
        _belly = Part<Image>("Belly");
        _body = Part<Image>("Body");
        _pattern = Part<Image>("Pattern");
        _face = FindChild<Image>("Face");
        for (var i = 0; i < _skins.Length; i++) _skins[i] = Part<Image>($"Skin{i}");
    }

    /// <summary>A creature of the player.</summary>
    public void SetUnitInfo(Skin? skin)
    {
        if (skin?.IsMutation() != true)
        {
            SetBaseUnit();
            return;
        }
        Paint(skin.BodyColorNum, skin.BellyColorNum, skin.PatternNum, skin.PatternColorNum, skin.Parts);
    }

    /// <summary>A creature of anybody, as the battle server tells it.</summary>
    public void SetTribeUnitInfo(SkinInfo? skin)
    {
        if (skin == null) SetBaseUnit();
        else Paint(skin.BodyColorNum, skin.BellyColorNum, skin.PatternNum, skin.PatternColorNum, skin.Skin_0, skin.Skin_1, skin.Skin_2);
    }

    /// <summary>The plain look.</summary>
    public void SetBaseUnit() => Paint(0, 0, 0, 0);

    void Paint(int body, int belly, int pattern, int patternColor, params ReadOnlySpan<int> skinIds)
    {
        _belly.Color = Looks.GetColor(belly);
        _body.Color = Looks.GetColor(body);
        _face?.Color = Color.White;
        SetPattern(pattern, patternColor);
        for (var i = 0; i < _skins.Length; i++) SetSkinPart(i, i < skinIds.Length ? skinIds[i] : 0);
    }

    void SetPattern(int number, int color)
    {
        _pattern.Object.Active = number >= 1;
        if (number < 1) return;
        _pattern.Sprite = Pictures.Load<Sprite>($"UI_Pattern_{number}");
        _pattern.Color = Looks.GetColor(color);
    }

    void SetSkinPart(int index, int skinId)
    {
        var (image, partName) = (_skins[index], _partNames[index]);
        image.Object.Active = skinId >= 1;
        if (!Looks.IsAnimated(skinId)) ClearAnimator(index);
        if (skinId < 1) return;
        if (!Looks.IsAnimated(skinId)) image.Sprite = Pictures.Load<Sprite>($"UI_Skin_{partName}_{skinId}");
        // Nothing moves yet on the loading screen.
        else if (Managers.Game == null) image.Sprite = Pictures.Load<Sprite>($"{skinId}_{partName}");
        else if (_animators[index] is not { } animator)
            UI.SettingUnitImageAnimator(_animators, index, image.Object, skinId, partName);
        else
        {
            animator.Controller = UIManager.LoadAnimatorController(skinId, partName);
            animator.Play(partName);
        }
    }

    void ClearAnimator(int index)
    {
        if (_animators[index] is { } animator) _skins[index].Object.Remove(animator);
        _animators[index] = null;
    }

    /// <summary>Tints what is already painted.</summary>
    public void SetColor(Skin skin, Color color)
    {
        _belly.Color = color * (Color)Looks.GetColor(skin.BellyColorNum);
        _body.Color = color * (Color)Looks.GetColor(skin.BodyColorNum);
        _pattern.Color = color * (Color)Looks.GetColor(skin.PatternColorNum);
        _face?.Color = color;
        foreach (var part in _skins) part.Color = color;
    }

    public void SetColorWithUnit(Skin skin, Color color)
    {
        SetUnitInfo(skin);
        SetColor(skin, color);
    }

    /// <summary>A defeated creature stands in the dark. Whoever lights it again paints it anew.</summary>
    public void SetActiveImage(bool isActive)
    {
        if (isActive)
            foreach (var part in _skins) part.Color = Color.White;
        else
            foreach (var image in Object.GetAllInChildren<Image>(inactive: true)) image.Color = image.Color.ChangeColor_Alpha1(0.5f);
    }
}
