namespace Game;

public static partial class Define
{
    // The tabs of the field inbox.
    public static IReadOnlyList<FieldInboxType> FieldInboxBattleTypes { get; } =
    [
        FieldInboxType.Personal_Base_Destroy, FieldInboxType.Personal_Base_Destroyed,
        FieldInboxType.Personal_DefenseGroup_Death, FieldInboxType.Personal_DefenseGroup_Kill,
        FieldInboxType.Personal_Group_Death, FieldInboxType.Personal_Group_Kill, FieldInboxType.Personal_NPC_Reward,
    ];

    public static IReadOnlyList<FieldInboxType> FieldInboxTribeTypes { get; } =
    [
        FieldInboxType.Tribe_Scarecrow_Complete, FieldInboxType.Tribe_Scarecrow_Reservation,
        FieldInboxType.Tribe_Structure_Build, FieldInboxType.Tribe_Structure_Demolish,
        FieldInboxType.Tribe_Structure_Destroyed, FieldInboxType.Tribe_Structure_Repaired,
        FieldInboxType.Tribe_Structure_Upgrade, FieldInboxType.Tribe_Looting_Reward,
        FieldInboxType.Tribe_Tower_Point_Earned, FieldInboxType.Tribe_Point_Tower_Captured,
        FieldInboxType.Tribe_Point_Tower_Lost, FieldInboxType.Tribe_Tower_Point_Looted,
    ];

    public static IReadOnlyList<FieldInboxType> FieldInboxGatheringTypes { get; } =
    [
        FieldInboxType.Personal_Gathering_Reward,
    ];

    public static IReadOnlyList<FieldInboxType> FieldInboxSystemTypes { get; } =
    [
        FieldInboxType.Personal_Scarecrow_Reward, FieldInboxType.Personal_FieldBoss_Reward,
    ];

    // How the details of a report are laid out.
    public static IReadOnlyList<FieldInboxType> FieldInboxDetailTribeInfoTypes { get; } =
    [
        FieldInboxType.Tribe_Structure_Destroyed, FieldInboxType.Tribe_Looting_Reward,
    ];

    public static IReadOnlyList<FieldInboxType> FieldInboxDetailTribeSimpleInfoTypes { get; } =
    [
        FieldInboxType.Tribe_Structure_Build, FieldInboxType.Tribe_Structure_Upgrade,
        FieldInboxType.Tribe_Structure_Demolish, FieldInboxType.Tribe_Structure_Repaired,
        FieldInboxType.Tribe_Scarecrow_Reservation, FieldInboxType.Tribe_Scarecrow_Complete,
        FieldInboxType.Tribe_Tower_Point_Earned, FieldInboxType.Tribe_Point_Tower_Captured,
        FieldInboxType.Tribe_Point_Tower_Lost, FieldInboxType.Tribe_Tower_Point_Looted,
    ];

    public static IReadOnlyList<FieldInboxType> FieldInboxDetailKillDeathTypes { get; } =
    [
        FieldInboxType.Personal_Group_Death, FieldInboxType.Personal_Group_Kill,
        FieldInboxType.Personal_DefenseGroup_Kill, FieldInboxType.Personal_DefenseGroup_Death,
        FieldInboxType.Personal_NPC_Reward,
    ];

    public static IReadOnlyList<FieldInboxType> FieldInboxDetailContentRewardTypes { get; } =
    [
        FieldInboxType.Personal_Scarecrow_Reward, FieldInboxType.Personal_FieldBoss_Reward,
    ];

    public static IReadOnlyList<FieldInboxType> FieldInboxDetailGatheringTypes { get; } =
    [
        FieldInboxType.Personal_Gathering_Reward,
    ];

    public static IReadOnlyList<FieldInboxType> FieldInboxDetailBaseDestroyTypes { get; } =
    [
        FieldInboxType.Personal_Base_Destroy, FieldInboxType.Personal_Base_Destroyed,
    ];

    /// <summary>Reports that interrupt the player with a line of text while the game runs.</summary>
    public static IReadOnlyList<FieldInboxType> FCM_InGameFilter { get; } =
    [
        FieldInboxType.Personal_Group_Death, FieldInboxType.Personal_DefenseGroup_Death,
        FieldInboxType.Personal_Base_Destroyed, FieldInboxType.Tribe_Structure_Destroyed,
    ];
}
