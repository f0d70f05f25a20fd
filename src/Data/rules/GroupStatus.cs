using Zorvik.Tribe.Battle.Shared.Models.V2;

namespace Game;

/// <summary>How strong a group on the tribe map is, with all that helps it.</summary>
public static class GroupStatus
{
    /// <summary>The group's own values with the buffs of runes, towers and VIP. What a rune adds comes from the rune tables.</summary>
    public static StatusData Final(StatusComponentData status, Func<RuneInfo, IEnumerable<RuneBuffData>> buffsOf)
    {
        var final = status.Origin?.Clone() ?? new();
        foreach (var rune in status.RuneBuffs ?? [])
            if (rune.RuneInfo is { } info)
                foreach (var buff in buffsOf(info)) Add(final, buff.BuffType, buff.ValueType, buff.Value ?? 0);
        foreach (var tower in status.TowerBuffs ?? [])
            if (DataRepository.Instance.TribeData.BuffTowerTable[tower.TowerType][tower.Level] is { } buff)
                Add(final, buff.BuffType, buff.ValueType, buff.Value ?? 0);
        foreach (var vip in status.VipBuffs ?? [])
        {
            var effect = DataRepository.Instance.ConstantsData.VipEffects[vip.Level];
            if (effect.DamageBoost > 0) Add(final, RuneBuffType.Damage, RuneValueType.Percentage, effect.DamageBoost);
            if (effect.HpBoost > 0) Add(final, RuneBuffType.Hp, RuneValueType.Percentage, effect.HpBoost);
        }
        return final;
    }

    public static void Add(StatusData status, RuneBuffType type, RuneValueType valueType, float value)
    {
        var stat = status[type];
        switch (valueType)
        {
            case RuneValueType.None: break;
            case RuneValueType.Constant: stat.Value += value; break;
            case RuneValueType.Percentage: stat.Percentage += value; break;
            default: throw new ArgumentOutOfRangeException(nameof(valueType), $"Unknown RuneValueType: {valueType}");
        }
    }
}
