namespace Game;

/// <summary>All runes that there are, and what the player can do with the chosen one.</summary>
public partial class Altar_RuneManagement_Popup : RuneList_Popup
{
    public new enum Buttons
    {
        CreateBtn, UpgradeBtn, GrindBtn, LockBtn, ActiveBtn, UpgradeProgressBtn,
        LockCheckPopup, InnerLockBtn, InnerCancelBtn, ActiveCheckPopup, InnerActiveBtn, InnerActiveCancelBtn,
    }
    public enum Images { TouchGuard, UpgradeProgressBar, UpgradeArrow, CheckImage, ResourceRuneIcon, InfoBG, RuneNameBG }
    public enum Texts { RuneInfoText, RuneNameText, LockCheckText, LockInfoText, LockBtnText }

    List<Entry> _allRuneList = [];
    UI_RuneSlot _runeSlot = null!, _activeRuneSlot = null!;
    (int Id, int Level) _selectedRune;
    bool _iselectedRune;

    protected override bool IsPage => true;

    protected override List<Entry> AllRunes => _allRuneList;

    Rune? Selected => Me.Runes.GetValueOrDefault(_selectedRune.Id);

    public override void FirstSetting()
    {
        base.FirstSetting();
        _runeSlot = Part<UI_RuneSlot>("UI_RuneSlot");
        _activeRuneSlot = Part<UI_RuneSlot>("Active_UI_RuneSlot");
        GetButton(Buttons.CreateBtn).AddButtonEvent(() => UI.ShowPopupUI<Altar_RuneCreate_Popup>().SetRuneInfo(_selectedRune.Id));
        GetButton(Buttons.UpgradeBtn).AddButtonEvent(() => UI.ShowPopupUI<Altar_RuneUpgrade_Popup>().SetRuneInfo(_selectedRune.Id, _selectedRune.Level));
        GetButton(Buttons.UpgradeProgressBtn)
            .AddButtonEvent(() => UI.ShowPopupUI<RuneUpgradeProgress_Popup>().SetRuneInfo(_selectedRune.Id, _selectedRune.Level));
        GetButton(Buttons.GrindBtn).AddButtonEvent(Grind);
        BindQuestions();
        InitAllRuneList();
    }

    void InitAllRuneList()
    {
        _allRuneList = Sort(Constants.RuneDatas.Values.Select(rune => new Entry(rune.RuneId, 0, 0, rune.Grade)));
        Filter();
    }

    public override void Init()
    {
        base.Init();
        ClearUI();
        RefreshUI(false);
        this.SetListener(GameObserverType.Data.Runes, OnRunesChanged);
    }

    public override void Reset()
    {
        _iselectedRune = false;
        base.Reset();
    }

    public override void OnFiltering(RuneGrade grade)
    {
        ClearUI();
        base.OnFiltering(grade);
    }

    protected override void OnFill(int index, SceneObject cell)
    {
        var id = _filterRunes[index].Id;
        var rune = Me.Runes.GetValueOrDefault(id);
        var slot = SlotOf(cell);
        slot.SetRuneInfo_Managed(id, rune?.Level ?? 0, rune?.Count ?? 0, Me.IsActiveRune(id), isButtonActive: true,
            shouldGrayBG: rune is null or { Level: < 0, Count: < 1 });
        slot.AddButtonEvent(() => ShowInfo(id, LevelOf(id), cell));
    }

    /// <summary>Nobody has activated it yet: it reads like one of the first level.</summary>
    static int LevelOf(int id) => Math.Clamp(Me.Runes.GetValueOrDefault(id)?.Level ?? 0, 0, Runes.MaxLevel);

    void OnRunesChanged()
    {
        if (!_iselectedRune) return;
        Filter();
        RefreshUI(true);
        ShowInfo(_selectedRune.Id, LevelOf(_selectedRune.Id), CellOf(_selectedRune.Id));
    }

    /// <summary>Goes straight to one of them.</summary>
    public void QuickShow(int runeId)
    {
        if (ScrollTo(runeId) is { } cell) ShowInfo(runeId, LevelOf(runeId), cell);
    }

    // --- The chosen one

    void ClearUI()
    {
        _iselectedRune = false;
        _runeSlot.Object.Active = false;
        var check = GetImage(Images.CheckImage).Object;
        check.SetParent(Object, keepWorld: false);
        check.Active = false;
        ShowProgress(false);
        GetTextMesh(Texts.RuneNameText).Text = GetTextMesh(Texts.RuneInfoText).Text = "";
        foreach (var button in new[] { Buttons.CreateBtn, Buttons.UpgradeBtn, Buttons.GrindBtn }) GetButton(button).Interactable = false;
        GetButton(Buttons.UpgradeBtn).Object.Active = true;
        GetButton(Buttons.LockBtn).Object.Active = GetButton(Buttons.ActiveBtn).Object.Active = false;
        SetRuneGradeBG(RuneGrade.Normal);
    }

    void ShowProgress(bool isShown)
    {
        GetImage(Images.RuneNameBG).Object.Active = isShown;
        GetImage(Images.UpgradeProgressBar).Object.Parent!.Active = GetButton(Buttons.UpgradeProgressBtn).Object.Active = isShown;
        Part("NoChoice").Active = !isShown;
    }

    void SetRuneGradeBG(RuneGrade grade) => SetGrade(grade, GetImage(Images.InfoBG), GetImage(Images.RuneNameBG));

    /// <param name="slotTr">Its cell, if that is in view. The mark stays where it is otherwise.</param>
    public void ShowInfo(int id, int origLevel, SceneObject? slotTr)
    {
        (_iselectedRune, _selectedRune) = (true, (id, origLevel));
        var isActive = Me.IsActiveRune(id);
        GetTextMesh(Texts.RuneNameText).SetRuneName(id, isActive ? origLevel : null);
        SetDescription(GetTextMesh(Texts.RuneInfoText), id, origLevel);
        if (isActive) _runeSlot.SetRuneInfo_LevelIcon(id, origLevel);
        else _runeSlot.SetRuneInfo_OnlyIcon(id);
        _runeSlot.Object.Active = true;
        if (slotTr != null) Mark(GetImage(Images.CheckImage), slotTr);
        ShowProgress(true);
        RuneTier.ShowProgress(GetImage(Images.UpgradeProgressBar), GetImage(Images.UpgradeArrow), origLevel);
        SetRuneGradeBG(Services.Rune.GetRuneGrade(id));
        CheckButtons();
    }

    void CheckButtons()
    {
        var isBelowTop = _selectedRune.Level < Runes.MaxLevel;
        var isActive = Selected is { Level: >= 0 };
        var canActivate = Selected is { Level: < 0, Count: > 0 };
        GetButton(Buttons.CreateBtn).Interactable = isBelowTop;
        GetButton(Buttons.UpgradeBtn).Interactable = isActive && isBelowTop;
        GetButton(Buttons.UpgradeBtn).Object.Active = !canActivate;
        GetButton(Buttons.ActiveBtn).Object.Active = canActivate;
        GetButton(Buttons.GrindBtn).Interactable = Selected is { Count: > 0 };
        GetButton(Buttons.LockBtn).Object.Active = isActive;
    }

    void Grind()
    {
        if (Selected is { IsLock: true }) UI.ShowTextNotify("rune_locked");
        else UI.ShowPopupUI<Altar_RuneGrind_Popup>().SelectRuneFromManagement(_selectedRune.Id);
    }
}
