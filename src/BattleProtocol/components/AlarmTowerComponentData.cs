using MessagePack;
using Zorvik.Tribe.Battle.Shared.Enums;

namespace Zorvik.Tribe.Battle.Shared.Models.V2;

/// <summary>A tower that warns of foreign groups.</summary>
[MessagePackObject]
public class AlarmTowerComponentData : ComponentData
{
    [IgnoreMember] public TribeStructureType StructureType => TribeStructureType.StructureAlarmTower;

    public override void Reset() { }
}
