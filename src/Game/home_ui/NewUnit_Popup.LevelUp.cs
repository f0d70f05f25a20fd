namespace Game;

/// <summary>It is stronger than any before: old and new best level, and what that is good for.</summary>
public partial class NewUnit_Popup
{
    const float TipGap = 60;
    static readonly Vector2 ArrowPlace = new(0, 630);
    static readonly Color CaptionGlow = Color.Parse("#60C2E1");

    readonly List<Tween> _levelUpTwList = [];
    bool _isShowLevelUpEffect;

    void SettingLevelUpTextColor()
    {
        var caption = GetTextMesh(Texts.LevelUpText);
        caption.OutlineColor = caption.ShadowColor = CaptionGlow;
    }

    public void SettingNewBestLevel(int prevLevel, int curLevel)
    {
        GetTextMesh(Texts.PrevLevelText).Text = $"{prevLevel}";
        GetTextMesh(Texts.CurLevelText).Text = $"{curLevel}";
        _isShowLevelUpEffect = true;
    }

    /// <summary>If it is a new best, says so. The buttons wait until the numbers have been seen.</summary>
    public void LevelUpEffect()
    {
        if (!_isShowLevelUpEffect) return;
        _buttonSet.Active = false;
        _levelUpSet.Active = true;
        var (arrow, current) = (GetImage(Images.LevelUpArrow), GetTextMesh(Texts.CurLevelText).Object);
        _levelUpTwList.AddRange(
        [
            GetTextMesh(Texts.LevelUpText).Object.ScaleTo(1, 0.4f).Ease(Ease.OutBack),
            GetImage(Images.LevelUpTipImage).Object.ScaleTo(1, 0.4f).Ease(Ease.OutBack),
            GetTextMesh(Texts.PrevLevelText).Object.ScaleTo(1, 0.5f).Delay(0.5f).Ease(Ease.OutBack),
            arrow.FadeTo(1, 0.5f).Delay(0.75f).Ease(Ease.OutQuint),
            arrow.Object.Rect!.AnchorX(10, 0.5f).Delay(0.75f).Ease(Ease.OutQuint),
            current.ScaleTo(1, 0.8f).Delay(1).Ease(Ease.OutBack).OnComplete(() =>
            {
                _buttonSet.Active = true;
                _levelUpTwList.Add(Pulse(current));
            }),
        ]);
    }

    void ResetLevelUpTexts()
    {
        _levelUpTwList.ForEach(tween => tween.Kill());
        _levelUpTwList.Clear();
        _isShowLevelUpEffect = false;
        foreach (var text in new[] { Texts.LevelUpText, Texts.PrevLevelText, Texts.CurLevelText })
            GetTextMesh(text).Object.LocalScale = Vector3.Zero;
        GetImage(Images.LevelUpTipImage).Object.LocalScale = Vector3.Zero;
        var arrow = GetImage(Images.LevelUpArrow);
        arrow.Object.Rect!.AnchoredPosition = ArrowPlace;
        arrow.SetAlpha(0);
        _levelUpSet.Active = false;
    }

    // --- What a best level is good for

    /// <summary>The question mark stands right behind the words, however long they are.</summary>
    void SettingLevelUpTipBtnPosition()
    {
        var caption = GetTextMesh(Texts.LevelUpText);
        var box = caption.Object.Rect!;
        var behind = Math.Min(caption.PreferredWidth, box.Width) / 2 + TipGap;
        GetImage(Images.LevelUpTipImage).Object.Rect!.AnchoredPosition = box.AnchoredPosition + new Vector2(behind, 2);
        caption.Get<Button>()!.AddButtonEvent(ShowLevelUpTip);
    }

    void ShowLevelUpTip()
    {
        var ground = GetImage(Images.LevelUpTipBG);
        ground.Object.Active = true;
        ground.SetAlpha(0);
        ground.FadeTo(0.7f, 0.3f).Ease(Ease.OutQuint);
        ground.Get<Button>()!.AddButtonEvent(CloseLevelUpTip);
        var panel = GetImage(Images.LevelUpTipPanel).Object;
        panel.LocalScale = Vector3.Zero;
        panel.ScaleTo(1, 0.3f).Ease(Ease.OutBack);
    }

    void CloseLevelUpTip()
    {
        var ground = GetImage(Images.LevelUpTipBG);
        ground.Get<Button>()!.ClearListeners();
        GetImage(Images.LevelUpTipPanel).Object.ScaleTo(0, 0.3f).Ease(Ease.InBack);
        ground.FadeTo(0, 0.3f).Ease(Ease.InQuint).OnComplete(() => ground.Object.Active = false);
    }
}
