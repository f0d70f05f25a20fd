namespace Game;

/// <summary>Grinds some copies of one rune.</summary>
public class Altar_RuneGrind_Popup : RuneGrinding_Popup
{
    public new enum Buttons { PlusBtn, MinusBtn, GrindBtn, MassGrindBtn, CheckGrindBtn }
    public new enum Images { CheckImage, RuneNameBG }
    public new enum Texts { CheckPowderCountText, RuneNameText }

    List<Entry> _ownedRunes = [];
    TextInput _countInput = null!;
    Slider _slider = null!;
    SceneObject _countSet = null!;
    UI_RuneSlot _checkRuneSlot = null!;
    int _maxCount = 1, _selectedId;

    protected override List<Entry> AllRunes => _ownedRunes;

    protected override Button ConfirmBtn => GetButton(Buttons.CheckGrindBtn);

    int Count => (int)_slider.Value;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _countSet = Part("CountSet");
        _checkRuneSlot = Part<UI_RuneSlot>("CheckUI_RuneSlot");
        _countInput = Part<TextInput>("CountInput");
        _slider = Part<Slider>("Slider");
        (_slider.Min, _slider.Whole) = (1, true);
        _slider.Changed += value =>
        {
            _countInput.SetQuietly($"{(int)value}");
            CheckPowderValue();
        };
        _countInput.Changed += _ => _slider.Value = ReadCount(_countInput, _maxCount);
        GetButton(Buttons.PlusBtn).AddButtonEvent(() => AddCountValue(1));
        GetButton(Buttons.MinusBtn).AddButtonEvent(() => AddCountValue(-1));
        GetButton(Buttons.GrindBtn).AddButtonEvent(() => ShowCheckPopup(_selectedId));
        GetButton(Buttons.MassGrindBtn).AddButtonEvent(() => UI.ShowPopupUI<Altar_MassRuneGrind_Popup>());
    }

    public override void Init()
    {
        base.Init();
        GetButton(RuneGrinding_Popup.Buttons.CheckPopup).Object.Active = false;
    }

    public void SelectRuneFromManagement(int id)
    {
        CheckOwnedRunes();
        RefreshUI(false);
        QuickShow(id);
    }

    /// <summary>Scrolls to a rune and chooses it.</summary>
    public void QuickShow(int runeId)
    {
        if (ScrollTo(runeId) is { } cell) SelectRune(_filterRunes.Find(rune => rune.Id == runeId), cell);
    }

    void CheckOwnedRunes()
    {
        _ownedRunes = Owned(rune => rune is { Count: > 0, IsLock: false });
        Filter();
    }

    protected override void OnFill(int index, SceneObject cell)
    {
        var rune = _filterRunes[index];
        var slot = SlotOf(cell);
        slot.SetRuneInfo_Managed(rune.Id, rune.Level, rune.Count, Me.IsActiveRune(rune.Id), isButtonActive: true, shouldGrayBG: false);
        slot.AddButtonEvent(() => SelectRune(rune, cell));
    }

    public override void OnFiltering(RuneGrade grade)
    {
        base.OnFiltering(grade);
        var isAny = _filterRunes.Count > 0;
        foreach (var part in new[] { _countSet, GetImage(Images.RuneNameBG).Object, _checkRuneSlot.Object, GetImage(Images.CheckImage).Object })
            part.Active = isAny;
        GetButton(Buttons.GrindBtn).Interactable = isAny;
        if (isAny) SelectRune_FirstIndex();
    }

    void SelectRune_FirstIndex() => QuickShow(_filterRunes[0].Id);

    // --- How many

    void SelectRune(Entry rune, SceneObject cell)
    {
        (_maxCount, _selectedId) = (rune.Count, rune.Id);
        _slider.Max = rune.Count;
        _slider.Value = 1;
        _countInput.SetQuietly("1");
        Mark(GetImage(Images.CheckImage), cell);
        CheckPowderValue();
        SetGrade(rune.Grade, GetImage(Images.RuneNameBG));
        GetTextMesh(Texts.RuneNameText).SetRuneName(rune.Id);
        _checkRuneSlot.SetRuneInfo_OnlyIcon(rune.Id);
    }

    void AddCountValue(int addValue) => _slider.Value = Math.Clamp(Count + addValue, 1, _maxCount);

    void CheckPowderValue() => GetTextMesh(RuneGrinding_Popup.Texts.PowderCountText).Text = $"{Count * Runes.GrindValue(_selectedId)}";

    /// <summary>What is asked about now stays so, whatever the player's record says meanwhile.</summary>
    void ShowCheckPopup(int id)
    {
        var count = Count;
        GetTextMesh(RuneGrinding_Popup.Texts.NoticeText).Object.Active = !Me.IsActiveRune(id);
        GetTextMesh(Texts.CheckPowderCountText).Text = GetTextMesh(RuneGrinding_Popup.Texts.PowderCountText).Text;
        ConfirmBtn.AddButtonEvent(() => SendGrind(Api.GrindRune(id, count)));
        OpenCheckPopup();
    }
}
