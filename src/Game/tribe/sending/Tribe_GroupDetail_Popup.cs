namespace Game;

/// <summary>One of the player's groups: how it fares, its runes, and what they make of it.</summary>
public class Tribe_GroupDetail_Popup : UI_Popup, IAboutGroup
{
    const float TotalSize = 42, DetailSize = 34;

    public enum Buttons { BGExitBtn, InfoTypeBtn, LeftArrowBtn, RightArrowBtn, MoreDetailBtn, DetailUnitBtn }
    public enum Images { TouchGuard, HpFillbar }

    public enum Texts
    {
        LevelText, CurrentHpText, HpText, DamageText, SpeedText, CriticalRateText, CriticalDamageText, ReductionText, BossDamageText, BossReductionText,
        StructureDamageText, StructureReductionText, UnitDamageText, UnitReductionText,
    }

    static readonly (Texts Text, RuneBuffType Stat, bool IsPercentage)[] Stats =
    [
        (Texts.HpText, RuneBuffType.Hp, false), (Texts.DamageText, RuneBuffType.Damage, false), (Texts.SpeedText, RuneBuffType.Speed, false),
        (Texts.CriticalRateText, RuneBuffType.CriticalRate, true), (Texts.CriticalDamageText, RuneBuffType.CriticalDamage, true),
        (Texts.ReductionText, RuneBuffType.Reduction, false),
        (Texts.BossDamageText, RuneBuffType.BossDamage, true), (Texts.BossReductionText, RuneBuffType.BossReduction, false),
        (Texts.StructureDamageText, RuneBuffType.StructureDamage, true), (Texts.StructureReductionText, RuneBuffType.StructureReduction, false),
        (Texts.UnitDamageText, RuneBuffType.UnitDamage, true), (Texts.UnitReductionText, RuneBuffType.UnitReduction, false),
    ];

    static readonly Color Better = Tones.Good, Same = Tones.Ink;

    List<TribeUnitGroup> _tribeUnitGroups = [];
    List<UI_RuneSlot> _runeSlots = [];
    int _index;
    bool _isDetailed;

    TribeUnitGroup Group => _tribeUnitGroups[_index];

    public override void FirstSetting()
    {
        base.FirstSetting();
        _runeSlots = Part("Rune").GetAllInChildren<UI_RuneSlot>(inactive: true);
        GetButton(Buttons.InfoTypeBtn).AddButtonEvent(ChangeInfoType);
        GetButton(Buttons.LeftArrowBtn).AddButtonEvent(() => NextUnit(-1));
        GetButton(Buttons.RightArrowBtn).AddButtonEvent(() => NextUnit(1));
    }

    public void Init(TribeUnitGroup group) => SetInfo([group], 0);

    public void SetInfo(List<TribeUnitGroup> groups, int index)
    {
        _tribeUnitGroups = groups;
        SetInfo(index);
    }

    public void CheckClose(int entityId)
    {
        if (Group.Id == entityId) Exit();
    }

    /// <summary>Around in a circle, past those who have left the map.</summary>
    void NextUnit(int direction)
    {
        var next = _index;
        do next = (next + direction + _tribeUnitGroups.Count) % _tribeUnitGroups.Count;
        while (next != _index && !_tribeUnitGroups[next].IsAlive);
        if (_tribeUnitGroups[next].IsAlive) SetInfo(next);
        else Exit();
    }

    void SetInfo(int index)
    {
        _index = index;
        Object.GetInChildren<UI_UnitImage>(inactive: true)!.SetTribeUnitInfo(Group.Skin);
        GetTextMesh(Texts.LevelText).Text = $"Lv{Group.Level}";
        GetTextMesh(Texts.CurrentHpText).Text = $"{(int)Group.Hp}/{Group.StatusData[RuneBuffType.Hp].GetInt()}";
        GetImage(Images.HpFillbar).Fill = Math.Clamp(Group.Hp / Group.MaxHp, 0, 1);
        foreach (var (i, slot) in _runeSlots.Index())
        {
            if (Group.RuneComponentData.Runes?.ElementAtOrDefault(i) is { } rune)
            {
                slot.SetRuneInfo_LevelIcon(rune.RuneId, rune.RuneLevel);
                slot.OnActiveRuneInfoUI();
            }
            else slot.SetEmpty();
        }
        ShowStats();
    }

    // --- Its strength

    /// <summary>Either what it is, or how much of that help has added.</summary>
    void ChangeInfoType()
    {
        _isDetailed = !_isDetailed;
        ShowStats();
    }

    void ShowStats()
    {
        foreach (var (text, stat, isPercentage) in Stats)
        {
            var (label, now) = (GetTextMesh(text), Group.StatusData[stat]);
            var (total, basis) = isPercentage ? (now.GetShare(), Basis(stat, RuneValueType.Percentage)) : (now.GetInt(), (int)Basis(stat, RuneValueType.Constant));
            label.Size = _isDetailed ? DetailSize : TotalSize;
            label.Color = !_isDetailed && total != basis ? Better : Same;
            label.Text = _isDetailed
                ? $"{Write(basis, isPercentage).TrimEnd('%')} {Words.Plus(Write(total - basis, isPercentage)).In(total > basis ? Better : Same)}"
                : Write(total, isPercentage);
        }
    }

    static string Write(float value, bool isPercentage) => isPercentage ? FormattableString.Invariant($"{value * 100:F1}%") : $"{(int)value}";

    /// <summary>As the server has sent it out, without what its own runes add all the time.</summary>
    float Basis(RuneBuffType stat, RuneValueType kind)
    {
        var origin = Group.StatusComponentData.Origin?[stat];
        var runes = (Group.RuneComponentData.Runes ?? [])
            .SelectMany(rune => Services.Rune.GetRuneData(rune.RuneId).Passive.ElementAtOrDefault(rune.RuneLevel) ?? []);
        var added = runes.Where(passive => passive.PassiveType == stat && passive.ValueType == kind).Sum(passive => passive.Value);
        return (kind == RuneValueType.Constant ? origin?.GetIntValue() : origin?.GetShare()) - added ?? 0;
    }
}
