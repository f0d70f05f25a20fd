namespace Game;

/// <summary>Grinds every spare copy of the chosen grades at once. Locked runes are safe.</summary>
public class Altar_MassRuneGrind_Popup : RuneGrinding_Popup
{
    public new enum Buttons { MassGrindBtn, InnerMassGrindBtn }
    public new enum Texts { InnerNoticeText }

    readonly List<RuneGrade> _selectedGradeList = [];

    protected override List<Entry> AllRunes => Owned(rune => rune is { Count: > 0, IsLock: false });

    protected override Button ConfirmBtn => GetButton(Buttons.InnerMassGrindBtn);

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.MassGrindBtn).AddButtonEvent(OpenInnerActriveCheckPopup);
        ConfirmBtn.AddButtonEvent(() => SendGrind(Api.MassGrindRune([.. _filterRunes.Select(rune => rune.Id)])));
    }

    public override void Init()
    {
        base.Init();
        GetButton(RuneGrinding_Popup.Buttons.CheckPopup).Object.Active = false;
        _selectedGradeList.Clear();
        Filtering();
    }

    public override void OnFiltering(RuneGrade grade) => SelectGrade(grade);

    void SelectGrade(RuneGrade grade)
    {
        if (!_selectedGradeList.Remove(grade)) _selectedGradeList.Add(grade);
        Filtering();
    }

    void Filtering()
    {
        ShowGrades(_selectedGradeList.Contains);
        _filterRunes = AllRunes.FindAll(rune => _selectedGradeList.Contains(rune.Grade));
        GetTextMesh(RuneGrinding_Popup.Texts.NoticeText).Object.Active = _filterRunes.Exists(rune => rune.Level < 0);
        RefreshUI(false);
        CheckPowderCount();
        GetButton(Buttons.MassGrindBtn).Interactable = _filterRunes.Count > 0;
    }

    void CheckPowderCount() =>
        GetTextMesh(RuneGrinding_Popup.Texts.PowderCountText).Text = $"{_filterRunes.Sum(rune => (long)rune.Count * Runes.GrindValue(rune.Id))}";

    protected override void OnFill(int index, SceneObject cell)
    {
        var rune = _filterRunes[index];
        SlotOf(cell).SetRuneInfo_Managed(rune.Id, rune.Level, rune.Count, Me.IsActiveRune(rune.Id), isButtonActive: false, shouldGrayBG: false);
    }

    void OpenInnerActriveCheckPopup()
    {
        GetTextMesh(Texts.InnerNoticeText).Object.Active = GetTextMesh(RuneGrinding_Popup.Texts.NoticeText).Object.Active;
        OpenCheckPopup();
    }
}
