using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>One buff: which stat changes, how, and by how much.</summary>
public class BuffData
{
    public BuffData() { }

    public BuffData(RuneBuffType buffType, RuneValueType valueType, float? value) =>
        (BuffType, ValueType, Value) = (buffType, valueType, value);

    public RuneBuffType BuffType { get; set; }
    public RuneValueType ValueType { get; set; }
    public float? Value { get; set; }
}
