namespace Game;

/// <summary>Rules of the "tribe" sheet and of the tribe map.</summary>
static class TribeCheck
{
    public static void Run(TribeRepository data, Faults faults)
    {
        faults.RequireKeys(data.TribeGiftRewardTable.Keys, 1, 5, nameof(data.TribeGiftRewardTable));
        faults.RequireKeys(data.TribeGiftExpTable.Keys, 1, 5, nameof(data.TribeGiftExpTable));
        var levels = data.TribeSpecialGiftRewardTable.Count;
        faults.RequireKeys(data.TribeSpecialGiftRewardTable.Keys, 1, levels, nameof(data.TribeSpecialGiftRewardTable));
        faults.RequireKeys(data.TribeSpecialGiftExpTable.Keys, 1, levels, nameof(data.TribeSpecialGiftExpTable));
        faults.Require(data.TribeGiftRewardTable.Values.Concat(data.TribeSpecialGiftRewardTable.Values).All(items => items.Count > 0),
            $"{nameof(data.TribeGiftRewardTable)}, {nameof(data.TribeSpecialGiftRewardTable)}", "a gift is empty");
        faults.RequirePositive(data.TribeSpecialGiftExpTable.Values, nameof(data.TribeSpecialGiftExpTable));
        faults.Require(data.FieldTowerHelp is >= 0 and < 1, nameof(data.FieldTowerHelp), "is a share of the time");
        CheckSeasons(data, faults);
    }

    static void CheckSeasons(TribeRepository data, Faults faults)
    {
        faults.Require(data.SeasonStayDays is >= 0 and < 59, nameof(data.SeasonStayDays), "a season has two months");
        faults.Require(data.SeasonEggs.Count > 0, nameof(data.SeasonEggs), "is empty");
        faults.Require(data.SeasonPrizes.Count > 1 && data.SeasonPrizes[^1].LastPlace == int.MaxValue, nameof(data.SeasonPrizes),
            "the last row is for all others, and has no LastPlace");
        faults.RequireRising([0, .. data.SeasonPrizes.Select(prize => prize.LastPlace)], nameof(data.SeasonPrizes));
    }

    public static void RunMap(TribeProperty data, Faults faults)
    {
        foreach (var type in Enum.GetValues<GatheringType>())
            faults.Require(data.GatheringNodeProperties.GetValueOrDefault(type)?.MainGatheringRate > TimeSpan.Zero,
                $"{nameof(data.GatheringNodeProperties)}.{type}", "needs a time for one piece");
        foreach (var (item, recipe) in data.CraftTable)
            faults.Require(recipe.ItemType == item, $"{nameof(data.CraftTable)}.{item}", "makes something else");
        foreach (var item in Enum.GetValues<TribeAmmoType>().Select(ammo => (TribeItemType)ammo))
            faults.Require(data.CraftTable.ContainsKey(item), $"{nameof(data.CraftTable)}.{item}", "the workshop has a button for it");
        foreach (var type in Enum.GetValues<TribeBuffTowerType>())
            faults.RequireKeys(data.BuffTowerTable.GetValueOrDefault(type)?.Keys ?? Enumerable.Empty<int>(), 1, 10, $"{nameof(data.BuffTowerTable)}.{type}");

        faults.RequireLength(data.ScarecrowUserRewardTable.Count, data.ScarecrowUserRewardTierByDamage.Count, nameof(data.ScarecrowUserRewardTable));
        faults.RequireRising([.. data.FieldBossRewardTable.Select(row => row.Item1)], nameof(data.FieldBossRewardTable));

        faults.RequirePositive([data.FieldBossHpPerLevel, data.FieldBossDamagePerLevel],
            $"{nameof(data.FieldBossHpPerLevel)}, {nameof(data.FieldBossDamagePerLevel)}");
        foreach (var (time, key) in new[]
        {
            (data.FieldBossRest, nameof(data.FieldBossRest)), (data.FieldBossNotice, nameof(data.FieldBossNotice)),
            (data.FieldBossStay, nameof(data.FieldBossStay)), (data.NPCRest, nameof(data.NPCRest)),
            (data.GatheringNodeRest, nameof(data.GatheringNodeRest)), (data.ScarecrowRest, nameof(data.ScarecrowRest)),
        })
            faults.Require(time > TimeSpan.Zero, key, "needs a time");
        faults.Require(data.NPCLeastLevel > 0 && data.NPCLeastLevel <= data.NPCMostLevel,
            $"{nameof(data.NPCLeastLevel)}, {nameof(data.NPCMostLevel)}", "must rise");
        faults.RequirePositive([data.PlayerBaseFirstTrophies, data.PlayerBaseTrophiesForVictory], nameof(data.PlayerBaseTrophiesForVictory));

        // Screens are drawn for these.
        faults.Require(data.CraftMaxLine is >= 1 and <= 6, nameof(data.CraftMaxLine), "there is room for 6");
        faults.Require(data.CraftMaxQueue is >= 1 and <= 5, nameof(data.CraftMaxQueue), "there is room for 5");

        // Texts speak of these.
        faults.Require(data.WarehouseKillSwitchTime == TimeSpan.FromHours(3), nameof(data.WarehouseKillSwitchTime), "the help says three hours");
        faults.Require(data.ScarecrowRun == TimeSpan.FromMinutes(10), nameof(data.ScarecrowRun), "the help says ten minutes");
        faults.Require(data.PlayerBaseMoveFree == 3, nameof(data.PlayerBaseMoveFree), "the help says three times a day");
        faults.Require(data.PlayerBaseMaxSupport == 3, nameof(data.PlayerBaseMaxSupport), "whoever guards more reads of 3 bases");
        faults.Require(Enum.GetValues<TribeAmmoType>().All(ammo => data.CatapultMaxAmmo.GetValueOrDefault(ammo) == 20), nameof(data.CatapultMaxAmmo),
            "the help says up to 20 shots");
    }
}
