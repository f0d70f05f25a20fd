namespace Server;

/// <summary>Everything that can be asked of the game API. A new group of operations is one line here.</summary>
public static class Operations
{
    static readonly Action<IDictionary<string, Operation>>[] Groups =
    [
        AccountOperations.AddTo,
        ProfileOperations.AddTo,
        InviteOperations.AddTo,
        RankingOperations.AddTo,
        NestOperations.AddTo,
        EggOperations.AddTo,
        FeverOperations.AddTo,
        CreatureOperations.AddTo,
        IceBoxOperations.AddTo,
        CemeteryOperations.AddTo,
        HomeOperations.AddTo,
        MailboxOperations.AddTo,
        QuestOperations.AddTo,
        AttendanceOperations.AddTo,
        SelectionOperations.AddTo,
        Passes.AddTo,
        DailyPassOperations.AddTo,
        VipOperations.AddTo,
        BoneShop.AddTo,
        AmmoniteShop.AddTo,
        PromotionOperations.AddTo,
        PurchaseOperations.AddTo,
        EventOperations.AddTo,
        MutantBossOperations.AddTo,
        AdventureOperations.AddTo,
        BoardOperations.AddTo,
        EventRankings.AddTo,
        EventMilestones.AddTo,
        EventShop.AddTo,
        EventPurchases.AddTo,
        ResourceExchange.AddTo,
        SupplyOperations.AddTo,
        WastelandOperations.AddTo,
        ContestOperations.AddTo,
        Expeditions.AddTo,
        JoiningOperations.AddTo,
        MemberOperations.AddTo,
        GivingOperations.AddTo,
        FieldOperations.AddTo,
        RuneOperations.AddTo,
    ];

    public static IReadOnlyDictionary<string, Operation> All { get; } = Collect();

    static Dictionary<string, Operation> Collect()
    {
        var operations = new Dictionary<string, Operation>();
        foreach (var add in Groups) add(operations);
        return operations;
    }
}
