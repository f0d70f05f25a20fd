namespace Game;

/// <summary>
/// A rune on the colour of its grade, with its level or how many there are, the sets that wear it and its lock. Every screen
/// that shows runes uses it, each in the form that it needs.
/// </summary>
public class UI_RuneSlot : Component
{
    /// <summary>Below the button there is room for the tip of the panel.</summary>
    const float PanelDepth = 230;

    static readonly Color Dimmed = new(0.5f, 0.5f, 0.5f, 0.5f);

    Button _button = null!;
    Image _slotBG = null!, _runeIcon = null!, _levelBG = null!;
    Label _levelText = null!, _countText = null!;
    SceneObject _equipIconSet = null!, _lockImage = null!, _reddot = null!;
    List<Image> _equipIcons = [];
    int _id, _level;

    protected override void OnCreate()
    {
        _button = Get<Button>()!;
        _slotBG = Get<Image>()!;
        _runeIcon = Part<Image>("RuneIcon");
        _levelBG = Part<Image>("LevelBG");
        _levelText = Part<Label>("LevelText");
        _countText = Part<Label>("CountText");
        _equipIconSet = Part("EquipIconSet");
        _equipIcons = [.. Enumerable.Range(0, Runes.Presets).Select(i => _equipIconSet.Part<Image>($"EquipIcon{i}"))];
        _lockImage = Part("LockImage");
        _reddot = Part("Reddot");
    }

    // --- The forms

    public void SetRuneInfo_OnlyIcon(int id) =>
        SetRuneInfo(id, 0, 0, isActive: true, showLevel: false, showCount: false, showEquippedIcon: false, isButtonActive: false);

    public void SetRuneInfo_LevelIcon(int id, int level) =>
        SetRuneInfo(id, level, 0, isActive: true, showLevel: true, showCount: false, showEquippedIcon: false, isButtonActive: false);

    public void SetRuneInfo_CountIcon(int id, int count, bool isActive) =>
        SetRuneInfo(id, 0, count, isActive, showLevel: false, showCount: true, showEquippedIcon: false, isButtonActive: false);

    public void SetRuneInfo_Main(int id, int level, int count) =>
        SetRuneInfo(id, level, count, isActive: true, showLevel: true, showCount: false, showEquippedIcon: true, isButtonActive: true);

    public void SetRuneInfo_Managed(int id, int level, int count, bool isActive, bool isButtonActive, bool shouldGrayBG)
    {
        SetRuneInfo(id, level, count, isActive, showLevel: isActive, showCount: count > 0, showEquippedIcon: true, isButtonActive);
        if (shouldGrayBG) _slotBG.Color = Dimmed;
    }

    public void SetRuneInfo(int id, int level, int count, bool isActive, bool showLevel, bool showCount, bool showEquippedIcon, bool isButtonActive)
    {
        (_id, _level) = (id, level);
        (_slotBG.Sprite, _slotBG.Color) = (Pictures.GetRuneSlotBG(id), Color.White);
        (_runeIcon.Sprite, _runeIcon.Color) = (Pictures.GetRuneSprite(id), isActive ? Color.White : Dimmed);
        _runeIcon.Object.Active = true;

        _levelText.Text = $"{level + 1}";
        _levelBG.Sprite = Pictures.Load<Sprite>($"RuneLevelGrade_{Math.Max(0, level) / Runes.LevelsOfTier}");
        _levelBG.Object.Active = showLevel;
        _countText.Text = $"{count}";
        _countText.Object.Active = showCount;

        ShowPresets(showEquippedIcon);
        _lockImage.Active = isActive && Me.IsLockRune(id);
        _reddot.Active = showCount && !isActive && !Me.IsActiveRune(id) && count > 0;
        _button.Interactable = isButtonActive;
        _button.AddButtonEvent(() => UI.ShowPopupUI<Altar_RuneInfo_Popup>().SetRuneInfo(_id));
    }

    void ShowPresets(bool isShown)
    {
        int[] presets = [.. Enumerable.Range(0, Runes.Presets).Where(preset => Me.IsEquippedRune(_id, preset))];
        foreach (var (i, icon) in _equipIcons.Index())
        {
            icon.Object.Active = i < presets.Length;
            if (i < presets.Length) icon.Sprite = Pictures.Load<Sprite>($"RuneEquipicon{presets[i]}");
        }
        _equipIconSet.Active = isShown && presets.Length > 0;
    }

    public void SetEmpty()
    {
        foreach (var part in new[] { _runeIcon.Object, _levelBG.Object, _countText.Object, _equipIconSet, _lockImage, _reddot }) part.Active = false;
        _button.Interactable = false;
        (_slotBG.Sprite, _slotBG.Color) = (Pictures.Load<Sprite>("slot-free"), Color.White);
    }

    // --- Taps

    /// <summary>In place of what a tap does otherwise.</summary>
    public void AddButtonEvent(Action action)
    {
        _button.AddButtonEvent(action);
    }

    /// <summary>A tap explains the rune beside the slot.</summary>
    public void OnActiveRuneInfoUI()
    {
        _button.Interactable = true;
        _button.AddButtonEvent(() =>
        {
            var screen = Object.GetInParent<Canvas>()!.Object;
            if (Pictures.Instantiate(nameof(UI_RuneInfoSmallPanel), screen)?.Get<UI_RuneInfoSmallPanel>() is not { } panel) return;
            panel.SetRuneInfo(_id, _level, Object);
            panel.MoveToScreenCenterBasedOnCurrentParent(_button.Object.Position, Object.Rect!.Height * Object.LocalScale.Y * 0.5f + PanelDepth);
        });
    }
}
