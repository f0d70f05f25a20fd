namespace Game;

/// <summary>What a rune does at every level: a line for each tier, which unfolds into its levels.</summary>
public class RuneUpgradeProgress_Popup : AltarPopup
{
    public enum Buttons { BGExitBtn, LevelBtn_1, LevelBtn_2, LevelBtn_3, LevelBtn_4, LevelBtn_5, LevelBtn_6, LevelBtn_7 }
    public enum Images
    {
        TouchGuard, ArrowImage_1, ArrowImage_2, ArrowImage_3, ArrowImage_4, ArrowImage_5, ArrowImage_6, ArrowImage_7, RuneNameBG,
    }
    public enum Texts
    {
        ShortInfoText_1, ShortInfoText_2, ShortInfoText_3, ShortInfoText_4, ShortInfoText_5, ShortInfoText_6, ShortInfoText_7, RuneNameText,
    }

    const int Tiers = 7, LastTier = 6;
    const float Unfolding = 0.2f, Haste = 0.6f;

    /// <summary>Around the levels of a tier, and around the one of the last.</summary>
    const float TierMargin = 240, LastMargin = 60;

    ScrollView _scroll = null!;
    SceneObject _contentRect = null!, _detailInfoSetRect = null!, _currentLevelBG = null!;
    List<UI_RuneDetailInfo> _detailInfoUIList = [];
    UI_RuneSlot _runeSlot = null!;
    Vector2 _buttonSizeDelta;
    int _runeId, _runeLevel, _buttonIndex = -1;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _scroll = Part<ScrollView>("Scroll");
        _contentRect = _scroll.Content;
        _detailInfoSetRect = Part("DetailInfoSet");
        _detailInfoUIList = _detailInfoSetRect.GetAllInChildren<UI_RuneDetailInfo>(inactive: true);
        _currentLevelBG = Part("CurrentLevelBG");
        _runeSlot = Part<UI_RuneSlot>("UI_RuneSlot");
        _buttonSizeDelta = TierButton(0).Rect!.SizeDelta;
        for (var tier = 0; tier < Tiers; tier++)
        {
            var index = tier;
            GetButton(Buttons.LevelBtn_1 + tier).AddButtonEvent(() => ShowDetailInfo(index));
        }
    }

    SceneObject TierButton(int tier) => GetButton(Buttons.LevelBtn_1 + tier).Object;

    public override void Init()
    {
        base.Init();
        _buttonIndex = -1;
        _contentRect.Rect!.Rebuild();
        _scroll.ContentPosition = Vector2.Zero;
    }

    public void SetRuneInfo(int id, int level)
    {
        (_runeId, _runeLevel) = (id, level);
        _runeSlot.SetRuneInfo_OnlyIcon(id);
        var rune = Services.Rune.GetRuneData(id);
        for (var tier = 0; tier < Tiers; tier++)
            if (rune.NameKey != "") GetTextMesh(Texts.ShortInfoText_1 + tier).Say($"{rune.NameKey}_short_info_{tier}");
        if (level < Runes.MaxLevel) ShowDetailInfo(level / Runes.LevelsOfTier);
        else
        {
            _currentLevelBG.Active = false;
            _scroll.Position01 = Vector2.Zero;
        }
        SetRuneInfoBG(Services.Rune.GetRuneGrade(id));
        GetTextMesh(Texts.RuneNameText).SetRuneName(id);
    }

    void SetRuneInfoBG(RuneGrade grade) =>
        SetGrade(grade, [GetImage(Images.RuneNameBG), .. Enumerable.Range(0, Tiers).Select(tier => TierButton(tier).Get<Image>()!)]);

    // --- Unfolding

    public void ShowDetailInfo(int index)
    {
        if (_buttonIndex >= 0) CloseDetailInfo(_buttonIndex);
        if (index == _buttonIndex)
        {
            _buttonIndex = -1;
            return;
        }
        _buttonIndex = index;
        var mask = TierButton(index).Part("DetailMask");
        _detailInfoSetRect.SetParent(mask, keepWorld: false);
        _detailInfoSetRect.LocalScale = Vector3.One;
        _detailInfoSetRect.Active = true;
        var height = FillLevels(index);
        _detailInfoSetRect.Rect!.Height = height;
        _detailInfoSetRect.Rect.AnchoredPosition = Vector2.Zero;
        GetImage(Images.ArrowImage_1 + index).Object.LocalScale = new Vector3(1, -1, 1);
        Resize(index, height).OnStep(() => GlideTo(index));
        SetCurrentLevelBG(index);
    }

    /// <summary>Answers the height that the levels of the tier need.</summary>
    float FillLevels(int tier)
    {
        foreach (var (i, row) in _detailInfoUIList.Index())
        {
            var level = Runes.LevelsOfTier * tier + i;
            row.Object.Active = level <= Runes.MaxLevel;
            if (level <= Runes.MaxLevel) row.SetInfo(level + 1, TextUtils.DescribeRune(_runeId, level));
        }
        return tier == LastTier ? _detailInfoUIList[0].GetSizeDeltaY() + LastMargin : _detailInfoUIList.Sum(row => row.GetSizeDeltaY()) + TierMargin;
    }

    Tween Resize(int tier, float more)
    {
        var button = TierButton(tier);
        Tweens.KillTag(button);
        return button.Rect!.SizeTo(new Vector2(button.Rect!.Size.X, _buttonSizeDelta.Y + more), Unfolding).Tag(button);
    }

    /// <summary>The tier that unfolds comes to the top, as far as the list allows.</summary>
    void GlideTo(int tier)
    {
        _scroll.StopMotion();
        var button = TierButton(tier).Rect!;
        var top = -(button.Object.LocalPosition.Y + button.Max.Y) + _contentRect.Rect!.Max.Y;
        var most = Math.Max(0, _contentRect.Rect.Height - _scroll.Object.Rect!.Height);
        var at = _scroll.ContentPosition;
        _scroll.ContentPosition = at with { Y = float.Lerp(at.Y, Math.Clamp(top, 0, most), Haste) };
    }

    void CloseDetailInfo(int index)
    {
        GetImage(Images.ArrowImage_1 + index).Object.LocalScale = Vector3.One;
        Resize(index, 0);
    }

    void SetCurrentLevelBG(int index)
    {
        _currentLevelBG.Active = index == _runeLevel / Runes.LevelsOfTier;
        if (!_currentLevelBG.Active) return;
        var row = _detailInfoUIList[_runeLevel % Runes.LevelsOfTier].Object;
        _currentLevelBG.SetParent(row, keepWorld: false);
        _currentLevelBG.SiblingIndex = 0;
        _currentLevelBG.LocalScale = Vector3.One;
    }
}
