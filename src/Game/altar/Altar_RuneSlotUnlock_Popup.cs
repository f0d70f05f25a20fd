namespace Game;

/// <summary>Opens a slot of the altar, in all sets at once. It brings tickets.</summary>
public class Altar_RuneSlotUnlock_Popup : AltarPopup
{
    public enum Buttons { BGExitBtn, UnlockBtn }
    public enum Images { TouchGuard }

    int _unlockSlotIndex;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.UnlockBtn).AddButtonEvent(OnUnlockRuneSlot);
    }

    /// <summary>What a tap on a locked slot brings: the way to open it, or the level that it takes.</summary>
    public static void Offer(int slot)
    {
        var level = Define.RuneUnlockLevel[slot];
        if (Me.Record.BestLevel < level)
            UI.ShowToast($"{Words.GetText("rune_slot_unlock_notenoough_level")}<br>{Words.Embed($"Lv{level}").In(Tones.BadOnDark)}");
        else UI.ShowPopupUI<Altar_RuneSlotUnlock_Popup>().SetSlotIndex(slot);
    }

    public void SetSlotIndex(int slot) => _unlockSlotIndex = slot;

    /// <summary>The first locked one; the sets are alike in this.</summary>
    public int GetUnlockSlotIndex() => Me.RuneSlots.Count == 0 ? -1 : Array.FindIndex(Me.RuneSlots[0].Slots, value => value < 0);

    void OnUnlockRuneSlot()
    {
        if (GetUnlockSlotIndex() != _unlockSlotIndex)
        {
            UI.ShowTextNotify("rune_slot_unlock_fail");
            return;
        }
        Ask(Api.UnlockRuneSlot(_unlockSlotIndex), (ok, _) =>
        {
            Exit(() => UI.AltarMain?.AfterUnlockSlotAction(_unlockSlotIndex));
            if (ok) UI.StartDirectEffect(Define.ItemType.RuneSummonTicket);
        });
    }
}
