namespace Game;

/// <summary>What the runes of the chosen set do, one below the other.</summary>
public class Altar_EquippedRuneInfo_Popup : AltarPopup
{
    public enum Buttons { BGExitBtn }
    public enum Images { TouchGuard }

    List<(UI_RuneSlot Slot, Label Info)> _runeSetList = [];
    Image[] _infoBGs = [];

    public override void FirstSetting()
    {
        base.FirstSetting();
        _runeSetList = [.. Part("RuneSetParent").Children.Select(row =>
            (row.GetInChildren<UI_RuneSlot>(inactive: true)!, row.Part<Label>("InfoText")))];
        _infoBGs = [.. _runeSetList.Select((_, i) => Part<Image>($"InfoBG_{i}"))];
    }

    public override void Init()
    {
        base.Init();
        foreach (var (i, (slot, info)) in _runeSetList.Index())
        {
            var id = Services.Rune.GetCurrentPresetRuneId(i);
            slot.Object.Active = id > 0;
            SetGrade(id > 0 ? Services.Rune.GetRuneGrade(id) : RuneGrade.Normal, _infoBGs[i]);
            info.Text = "";
            if (id < 1) continue;
            var level = Me.Runes.GetValueOrDefault(id)?.Level ?? 0;
            slot.SetRuneInfo_LevelIcon(id, level);
            SetDescription(info, id, level);
        }
    }
}
