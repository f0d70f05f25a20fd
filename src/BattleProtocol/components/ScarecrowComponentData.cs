using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>A scarecrow that the tribe strikes for a reward.</summary>
[MessagePackObject]
public class ScarecrowComponentData : ComponentData
{
    /// <summary>Of the run that is on, else of the one that is booked.</summary>
    [Key(1)] public DateTimeOffset? StartTime { get; set; }

    [Key(3)] public DateTimeOffset CooldownEndTime { get; set; }
    [Key(4)] public int Level { get; set; } = 1;
    [Key(5)] public float Hp { get; set; }

    /// <summary>On this level.</summary>
    [Key(6)] public float DamageTaken { get; set; }

    [Key(7)] public float TotalDamageTaken { get; set; }
    [Key(8)] public bool IsActive { get; set; }

    public override void Reset()
    {
        StartTime = null;
        CooldownEndTime = default;
        Level = 1;
        Hp = 0;
        DamageTaken = 0;
        IsActive = false;
    }
}
