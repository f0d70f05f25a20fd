namespace Game;

/// <summary>The altar itself: five slots that feed the crystal, five sets to choose from, and the runes that can be put in.</summary>
public class Altar_Main_Popup : RuneList_Popup
{
    public new enum Buttons
    {
        RuneSlot1Btn, RuneSlot2Btn, RuneSlot3Btn, RuneSlot4Btn, RuneSlot5Btn,
        Preset1Btn, Preset2Btn, Preset3Btn, Preset4Btn, Preset5Btn, EquippedRuneInfoBtn,
    }
    public enum Images { TouchGuard, EquippedRuneImage_1, EquippedRuneImage_2, EquippedRuneImage_3, EquippedRuneImage_4, EquippedRuneImage_5 }

    static readonly Dictionary<RuneGrade, Color> GradeColors = new()
    {
        [RuneGrade.Normal] = Color.Parse("#2894FE"),
        [RuneGrade.Rare] = Color.Parse("#80FE34"),
        [RuneGrade.Epic] = Color.Parse("#FEE12D"),
        [RuneGrade.Unique] = Color.Parse("#FE8E01"),
        [RuneGrade.Legendary] = Color.Parse("#FE3C00"),
    };

    List<Entry> _ownedRunes = [];

    protected override bool IsPage => true;

    protected override List<Entry> AllRunes => _ownedRunes;

    public override void FirstSetting()
    {
        base.FirstSetting();
        for (var i = 0; i < Runes.Slots; i++)
        {
            var index = i;
            GetButton(Buttons.RuneSlot1Btn + i).AddButtonEvent(() => ShowRuneInfoPopup(index));
        }
        for (var i = 0; i < Runes.Presets; i++)
        {
            var index = i;
            GetButton(Buttons.Preset1Btn + i).AddButtonEvent(() => ShowFieldPage(index));
        }
        GetButton(Buttons.EquippedRuneInfoBtn).AddButtonEvent(() => UI.ShowPopupUI<Altar_EquippedRuneInfo_Popup>());
    }

    public override void Init()
    {
        base.Init();
        ShowFieldPage(Settings.RunePresetIndex);
    }

    public void ShowFieldPage(int preset)
    {
        CheckOwnedRunes();
        if (_filterGrade is { } grade) OnFiltering(grade);
        Services.Rune.SetPresetIndex(preset);
        for (var i = 0; i < Runes.Presets; i++)
            GetButton(Buttons.Preset1Btn + i).Get<Image>()!.Sprite = Pictures.Load<Sprite>(i == preset ? $"PresetBtn_Select{i}" : "PresetBtn");
        CheckEquippedRunes();
        RefreshUI(false);
    }

    void CheckOwnedRunes()
    {
        _ownedRunes = Owned(rune => rune.Level >= 0);
        var empty = Part("NoRunes");
        empty.Active = _ownedRunes.Count == 0;
        empty.GetInChildren<Label>(inactive: true)!.Say(RuneManager.NeedsFirstTicket ? "rune_first_ticket" : "rune_none");
        Filter();
    }

    protected override void OnFill(int index, SceneObject cell) => SlotOf(cell).SetRuneInfo_Main(_filterRunes[index].Id, _filterRunes[index].Level, 0);

    // --- The slots

    public void CheckEquippedRunes()
    {
        for (var slot = 0; slot < Runes.Slots; slot++) ShowSlot(slot, Services.Rune.GetCurrentPresetRuneId(slot));
        RuneGrade? best = Enumerable.Range(0, Runes.Slots).Where(Services.Rune.IsFillSlot)
            .Select(slot => (RuneGrade?)Services.Rune.GetRuneGrade(Services.Rune.GetCurrentPresetRuneId(slot))).Max();
        GetButton(Buttons.EquippedRuneInfoBtn).Get<Image>()!.Color = best is { } grade ? GradeColors[grade] : Color.White;
    }

    void ShowSlot(int slot, int id)
    {
        var picture = GetImage(Images.EquippedRuneImage_1 + slot);
        var canUnlock = id < 0 && Me.Record.BestLevel >= Define.RuneUnlockLevel[slot];
        picture.Sprite = id >= 0 ? Pictures.GetRuneSprite(id) : Pictures.Load<Sprite>($"{(canUnlock ? "RuneSlotCanUnLock" : "RuneSlotLock")}_{slot}");
        Beside(slot, "UnLockCondition").Active = id < 0 && !canUnlock;
        if (id < 0) Beside(slot, "UnlockEffect").Active = canUnlock;
        Part<RuneBeam>($"Beam{slot}").Show(id > 0 ? GradeColors[Services.Rune.GetRuneGrade(id)] : null);
    }

    SceneObject Beside(int slot, string part) => GetImage(Images.EquippedRuneImage_1 + slot).Object.Parent!.Child(part)!;

    void ShowRuneInfoPopup(int slot)
    {
        var id = Services.Rune.GetCurrentPresetRuneId(slot);
        if (id > 0) UI.ShowPopupUI<Altar_RuneInfo_Popup>().SetRuneInfo(id);
        else if (id == 0) UI.ShowTextNotify("rune_equip_noti");
        else Altar_RuneSlotUnlock_Popup.Offer(slot);
    }

    // --- What dialogs above it have changed

    public void AfterEquipAction(string? textKey)
    {
        CheckEquippedRunes();
        RefreshUI(true);
        if (textKey != null) UI.ShowTextNotify(textKey);
    }

    public void AfterUnlockSlotAction(int slot)
    {
        Beside(slot, "UnlockEffect").Active = false;
        CheckOwnedRunes();
        CheckEquippedRunes();
        RefreshUI(true);
    }

    public void QuickShowManagement(int runeId) => _basePopup?.QuickShow(runeId);
}
