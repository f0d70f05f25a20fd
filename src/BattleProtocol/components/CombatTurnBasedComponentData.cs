using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>A group's side of a fight that goes blow by blow.</summary>
[MessagePackObject]
public class CombatTurnBasedComponentData : ComponentData
{
    [Key(1)] public bool IsTasking { get; set; }
    [Key(2)] public int Turns { get; set; }
    [Key(3)] public TimeSpan TimeTilNextTurn { get; set; }
    [Key(4)] public bool MyTurn { get; set; }
    [Key(5)] public int TargetEntityId { get; set; }

    public override void Reset()
    {
        IsTasking = false;
        Turns = 0;
        TimeTilNextTurn = default;
        MyTurn = false;
        TargetEntityId = 0;
    }
}
