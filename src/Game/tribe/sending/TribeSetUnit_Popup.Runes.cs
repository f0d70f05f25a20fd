namespace Game;

/// <summary>The set of runes that it carries.</summary>
public partial class TribeSetUnit_Popup
{
    static readonly Color Resting = new(0.5f, 0.5f, 0.5f), OutOfReach = Tones.BadOnDark;

    SceneObject _runeSlotSet = null!, _emptySlotSet = null!;
    List<UI_RuneSlot> _runeSlots = [];
    int _runePresetIndex;

    void BindRunes()
    {
        (_runeSlotSet, _emptySlotSet) = (Part("RuneSlots"), Part("EmptyRuneSlots"));
        _runeSlots = _runeSlotSet.GetAllInChildren<UI_RuneSlot>(inactive: true);
        for (var i = 0; i < Runes.Presets; i++)
        {
            var preset = i;
            GetButton(Buttons.PresetBtn1 + i).AddButtonEvent(() => SelectPreset(preset));
        }
        foreach (var (i, place) in _emptySlotSet.Children.Index())
        {
            place.Get<Button>()!.AddButtonEvent(() => UI.ShowTextNotify("rune_empty_slot"));
            place.Child(0)!.Get<Button>()!.AddButtonEvent(() => Altar_RuneSlotUnlock_Popup.Offer(i));
        }
        this.SetListener(GameObserverType.Data.ON_UPDATE, SetEmptySlot);
    }

    public void SelectPreset(int preset)
    {
        Settings.RunePresetIndex = _runePresetIndex = preset;
        var runes = Me.RuneSlots.ElementAtOrDefault(preset)?.Slots ?? [];
        foreach (var (i, slot) in _runeSlots.Index())
        {
            var id = runes.ElementAtOrDefault(i);
            // Behind it, the empty place shows through.
            slot.Object.Active = id > 0;
            if (id <= 0) continue;
            slot.SetRuneInfo_LevelIcon(id, Me.Runes.GetValueOrDefault(id)?.Level ?? 0);
            slot.OnActiveRuneInfoUI();
        }
        for (var i = 0; i < Runes.Presets; i++) GetButton(Buttons.PresetBtn1 + i).Get<Image>()!.Color = i == preset ? Color.White : Resting;
    }

    /// <summary>Locked places can be opened, or say in red from which level on.</summary>
    void SetEmptySlot()
    {
        var (best, slots) = (Me.Record.BestLevel, Me.RuneSlots.FirstOrDefault()?.Slots ?? []);
        foreach (var (i, place) in _emptySlotSet.Children.Index())
        {
            var cover = place.Child(0)!;
            cover.Active = i >= slots.Length || slots[i] < 0;
            var (label, level) = (cover.GetInChildren<Label>(inactive: true)!, Define.RuneUnlockLevel[i]);
            label.Color = best >= level ? Color.White : OutOfReach;
            if (best >= level) label.Say("rune_slot_open");
            else label.SayNumber($"Lv{level}");
        }
    }
}
