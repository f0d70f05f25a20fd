using System.Globalization;

namespace Game;

/// <summary>The numbers in the description of a rune.</summary>
public static partial class TextUtils
{
    /// <summary>What a value is for, and how it is written.</summary>
    sealed class RuneNumbers(RuneData rune, int level)
    {
        Color _color = Color.Clear;
        bool _hasDecimal;

        /// <summary>Empty for a flag that stands for no number. Colour and decimals stay until a later value changes them.</summary>
        public (string Text, Color Color) Write(RuneInfoFlag flag)
        {
            var value = Read(flag);
            return (value?.ToString(_hasDecimal ? "F1" : "F0", CultureInfo.CurrentCulture) ?? "", _color);
        }

        float? Read(RuneInfoFlag flag) => flag switch
        {
            RuneInfoFlag.ActRate1 => Rate(Effects(rune.Active)[0]),
            RuneInfoFlag.ActRate2 => Effects(rune.Active) is [_, var second, ..] ? Rate(second) : null,
            RuneInfoFlag.EffectValue1 => Effect(Effects(rune.Active)[0]),
            RuneInfoFlag.EffectValue2 => Effects(rune.Active) is [_, var second, ..] ? Effect(second) : null,
            RuneInfoFlag.PassiveValue1 => Passive(Effects(rune.Passive)[0]),
            RuneInfoFlag.PassiveValue2 => Passive(Effects(rune.Passive)[1]),
            RuneInfoFlag.BuffValue1 => Buff(Effects(rune.Buff)[0]),
            RuneInfoFlag.BuffValue2 => Effects(rune.Buff) is [_, var second, ..] ? Buff(second) : null,
            RuneInfoFlag.BuffEndValue1 => End(Effects(rune.Buff)[0]),
            _ => null,
        };

        List<T> Effects<T>(List<T>?[] levels) => levels[level] ?? [];

        float? Rate(RuneActiveData active)
        {
            _color = Color.Parse(YELLOWCOLOR);
            return Percent(active.ActivationRate, active.ActivationRate is > 0 and < 1);
        }

        float? Effect(RuneActiveData active)
        {
            _color = active.EffectType switch
            {
                RuneEffectType.Attack => Color.Parse(REDCOLOR),
                RuneEffectType.Heal => Color.Parse(GREENCOLOR),
                RuneEffectType.Reduction => Color.Parse(ORANGECOLOR),
                _ => _color,
            };
            return Percent(active.EffectValue, active.EffectSourceType != RuneEffectSourceType.Constant);
        }

        float? Passive(RunePassiveData passive)
        {
            _color = ColorOf(passive.PassiveType);
            return Percent(passive.Value, passive.ValueType != RuneValueType.Constant);
        }

        float? Buff(RuneBuffData buff)
        {
            _color = ColorOf(buff.BuffType);
            return Percent(buff.Value, buff.ValueType != RuneValueType.Constant);
        }

        float? End(RuneBuffData buff)
        {
            _hasDecimal = false;
            _color = Color.Parse(YELLOWCOLOR);
            return buff.EndConditionValue;
        }

        float? Percent(float? value, bool isShare)
        {
            _hasDecimal |= isShare;
            return isShare ? value * 100 : value;
        }

        Color ColorOf(RuneBuffType type) => type switch
        {
            RuneBuffType.Hp => Color.Parse(GREENCOLOR),
            RuneBuffType.Speed => Color.Parse(BLUECOLOR),
            RuneBuffType.CriticalRate => Color.Parse(YELLOWCOLOR),
            RuneBuffType.Reduction or RuneBuffType.BossReduction or RuneBuffType.StructureReduction or RuneBuffType.UnitReduction => Color.Parse(ORANGECOLOR),
            RuneBuffType.Damage or RuneBuffType.CriticalDamage or RuneBuffType.BossDamage or RuneBuffType.StructureDamage
                or RuneBuffType.UnitDamage => Color.Parse(REDCOLOR),
            _ => _color,
        };
    }

    /// <summary>In the order of the places in the rune's description. What is missing in the tables is left out and reported.</summary>
    public static (string Text, Color Color)[] GetDynamicTextValueFromRuneData(int runeId, int level)
    {
        var rune = Constants.RuneDatas.GetValueOrDefault(runeId);
        var shown = Define.RuneInfoFlags.GetValueOrDefault(runeId);
        if (rune == null) return [];
        level = Math.Max(0, level);
        var numbers = new RuneNumbers(rune, level);
        var values = new List<(string Text, Color Color)>();
        foreach (var flag in Enum.GetValues<RuneInfoFlag>().Where(flag => flag != RuneInfoFlag.None && shown.HasFlag(flag)))
        {
            try
            {
                if (numbers.Write(flag) is { Text: not "" } value) values.Add(value);
            }
            catch (Exception failure) when (failure is ArgumentOutOfRangeException or IndexOutOfRangeException)
            {
                Managers.ReportFailure("I", failure.ToString(), "Rune Text Error",
                    $"Culture: {CultureInfo.CurrentCulture.Name}, RuneId : {runeId} / RuneLevel : {level}"
                    + $" / RuneDataCount : {Constants.RuneDatas.Count} / ActiveCount {rune.Active.Length} / PassiveCount {rune.Passive.Length} / BuffCount {rune.Buff.Length}");
            }
        }
        return [.. values];
    }

    /// <summary>What the rune does at a level, with its numbers in colour.</summary>
    public static string DescribeRune(int runeId, int level) =>
        Constants.RuneDatas.GetValueOrDefault(runeId) is not { } rune ? ""
        : Words.GetDynamicTextWithColor($"{rune.NameKey}_info_{Math.Max(0, level) / Runes.LevelsOfTier}", GetDynamicTextValueFromRuneData(runeId, level));
}
