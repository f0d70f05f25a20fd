namespace Game;

/// <summary>
/// Answers whatever is asked about runes, and puts them into the slots of the chosen set. The tables may not have come: a
/// rune without a record has no name, does nothing and costs nothing.
/// </summary>
public class RuneManager : Component
{
    public void Init() { }

    // --- The tables

    public bool IsKnown(int id) => Constants.RuneDatas.ContainsKey(id);

    public RuneData GetRuneData(int id) => Constants.RuneDatas.GetValueOrDefault(id) ?? new() { RuneId = id };

    public RuneGrade GetRuneGrade(int id) => Runes.GradeOf(id);

    public List<RuneBuffData>? GetRuneBuffData(int id, int level) => GetRuneData(id).Buff.ElementAtOrDefault(level);

    public RuneUpgradeCost GetRuneUpgradeCost(int id, int level) => Runes.UpgradeCost(id, level);

    public int GetRuneCount(int id) => Me.Runes.GetValueOrDefault(id)?.Count ?? 0;

    public string? GetEffectName(int id) => Define.RuneEffectNames.GetValueOrDefault(id);

    public int GetEffectLevel(int id, int level) => Define.RuneEffectLevels.GetValueOrDefault(id)?[level / Runes.LevelsOfTier] ?? 0;

    /// <summary>Whoever comes here first has no rune and nothing to call one with. The first slot changes that.</summary>
    public static bool NeedsFirstTicket =>
        Me.Runes.Count == 0 && Me.GetItem(Define.ItemType.RuneSummonTicket) == 0 && !Me.RuneSlots.Exists(set => set.Slots.Any(rune => rune >= 0));

    // --- The chosen set

    static int[] Slots => Me.RuneSlots.ElementAtOrDefault(Settings.RunePresetIndex)?.Slots ?? [];

    public void SetPresetIndex(int index) => Settings.RunePresetIndex = index;

    /// <summary>-1 is locked and 0 empty.</summary>
    public int GetCurrentPresetRuneId(int slotIndex) => Slots[slotIndex];

    public bool IsFillSlot(int slotIndex) => Slots[slotIndex] > 0;

    public int GetEmptySlotIndex() => Array.IndexOf(Slots, 0);

    public int GetRuneSlotIndex(int id) => Array.IndexOf(Slots, id);

    public bool IsEquippedPairRune(int id) => Define.RunePairDic.TryGetValue(id, out var partner) && Me.IsEquippedRune(partner);

    /// <summary>Puts the rune into the first free slot. The callback hears the text that says why not, or nothing.</summary>
    /// <param name="failed">Hears of a request that came to nothing.</param>
    public void OnEquipRune(int id, Action<string?> callback, Action? failed = null)
    {
        var slot = GetEmptySlotIndex();
        if (slot < 0) callback("rune_full_slot");
        else if (IsEquippedPairRune(id)) callback("rune_pair_noti");
        else Send(slot, id, () => callback(null), failed);
    }

    public void OnUnEquipRune(int id, Action callback, Action? failed = null)
    {
        var slot = GetRuneSlotIndex(id);
        if (slot >= 0)
        {
            Send(slot, 0, callback, failed);
            return;
        }
        callback();
        Log.Error("Index Error");
    }

    static void Send(int slot, int id, Action done, Action? failed) =>
        Api.EquipRune(Settings.RunePresetIndex, slot, id).OnResult((ok, _) => (ok ? done : failed)?.Invoke());
}
