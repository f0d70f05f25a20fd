using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>How strong something is, what strengthens it, and what is left of it.</summary>
[MessagePackObject]
public class StatusComponentData : ComponentData
{
    /// <summary>Before all buffs.</summary>
    [Key(1)] public StatusData? Origin { get; set; } = new();

    [Key(2)] public List<RuneBuffInfo>? RuneBuffs { get; set; } = [];
    [Key(3)] public List<TowerBuffInfo>? TowerBuffs { get; set; } = [];

    /// <summary>What is left now.</summary>
    [Key(4)] public float Hp { get; set; }

    [Key(5)] public List<VipBuffInfo>? VipBuffs { get; set; } = [];

    public int GetIntHp() => PercentageValue.ToInt(Hp);

    public override void Reset()
    {
        Origin?.Reset();
        RuneBuffs?.Clear();
        TowerBuffs?.Clear();
        VipBuffs?.Clear();
        Hp = 0;
    }

    /// <summary>For somebody else: it belongs to nobody yet.</summary>
    public virtual StatusComponentData Clone() => new()
    {
        Origin = Origin?.Clone() ?? new(),
        RuneBuffs = [.. RuneBuffs ?? []],
        TowerBuffs = [.. TowerBuffs ?? []],
        VipBuffs = [.. VipBuffs ?? []],
        Hp = Hp,
    };
}
