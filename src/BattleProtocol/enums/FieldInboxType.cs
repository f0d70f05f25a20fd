/*
 * Numbers the reports in two ranges, tribe reports from 0 and personal ones from 1000, each
 * counting up by position.
 */
namespace Zorvik.Tribe.Battle.Shared.Enums;

/// <summary>Kinds of report in the inbox of the tribe map.</summary>
public enum FieldInboxType
{
    Tribe_Structure_Build, Tribe_Structure_Upgrade, Tribe_Structure_Demolish, Tribe_Structure_Destroyed,
    Tribe_Structure_Repaired, Tribe_Scarecrow_Reservation, Tribe_Scarecrow_Complete, Tribe_Looting_Reward,
    Tribe_Tower_Point_Earned, Tribe_Point_Tower_Captured, Tribe_Point_Tower_Lost, Tribe_Tower_Point_Looted,
    /// <summary>
    /// Restarts the count: the tribe range ends at 11, so kinds added there do not shift the
    /// personal ones.
    /// </summary>
    Personal_Group_Death = 1000, Personal_Group_Kill, Personal_DefenseGroup_Kill, Personal_DefenseGroup_Death,
    Personal_Base_Destroy, Personal_Base_Destroyed, Personal_Gathering_Reward, Personal_Scarecrow_Reward,
    Personal_FieldBoss_Reward, Personal_NPC_Reward,
}
