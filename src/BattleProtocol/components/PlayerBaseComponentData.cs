using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>A player's base on the map.</summary>
[MessagePackObject]
public class PlayerBaseComponentData : ComponentData
{
    [Key(1)] public int Trophy { get; set; }
    [Key(2)] public Dictionary<PlayerBaseUpgradeType, int>? BaseLevels { get; set; } = [];
    [Key(3)] public List<int>? DefenceUnitEntityIds { get; set; } = [];

    /// <summary>End of its shield.</summary>
    [Key(4)] public DateTimeOffset? UntilBubbleTime { get; set; }

    /// <summary>Since when nobody lives in it.</summary>
    [Key(5)] public DateTimeOffset? StartEmptyTime { get; set; }

    [Key(6)] public DateTimeOffset LastMoveTime { get; set; }
    [Key(7)] public int EggSkin { get; set; }
    [Key(8)] public int NestSkin { get; set; }

    /// <summary>None for a skin that stays.</summary>
    [Key(9), Granted] public DateTimeOffset? EggSkinValidDate { get; set; }

    [Key(10), Granted] public DateTimeOffset? NestSkinValidDate { get; set; }

    [IgnoreMember] public TribeStructureType StructureType => TribeStructureType.StructurePlayerBase;

    /// <summary>When a shield of so many hours ends that begins now. What is left of the one before counts too.</summary>
    public DateTimeOffset GetBubbleEnd(DateTimeOffset now, int hours) => (UntilBubbleTime > now ? UntilBubbleTime.Value : now).AddHours(hours);

    public override void Reset()
    {
        Trophy = 0;
        BaseLevels = new()
        {
            [PlayerBaseUpgradeType.HP] = 0, [PlayerBaseUpgradeType.HPRecovery] = 0,
            [PlayerBaseUpgradeType.DefenceGroup] = 0, [PlayerBaseUpgradeType.DefenceGroupBuff] = 0,
        };
        DefenceUnitEntityIds?.Clear();
        UntilBubbleTime = StartEmptyTime = null;
        LastMoveTime = default;
        EggSkin = NestSkin = 0;
    }

    /// <summary>For another base: it belongs to nobody yet.</summary>
    public virtual PlayerBaseComponentData Clone()
    {
        var copy = (PlayerBaseComponentData)MemberwiseClone();
        copy.EntityId = int.MinValue;
        copy.BaseLevels = new(BaseLevels ?? []);
        copy.DefenceUnitEntityIds = [.. DefenceUnitEntityIds ?? []];
        return copy;
    }
}
