namespace Game;

/// <summary>Main quests count what the player has achieved since the beginning.</summary>
static class MainQuestProgress
{
    public static int Get(User player, QuestRepository.QuestClearData clear) => clear.ConditionType switch
    {
        QuestConditionType.MUTATION => player.Record.MutationCount,
        QuestConditionType.EGG_HATCH => player.UnitCounter,
        QuestConditionType.UNIT_COUNT => player.UnitDatas.Count,
        QuestConditionType.HUNT_SUCCESS => player.Map.Record.HuntingWinCount,
        QuestConditionType.LOOT_SUCCESS => player.Map.Record.LootingWinCount,
        QuestConditionType.MBR_CLEAR => player.MutantBossData.Level,
        QuestConditionType.USE_ITEM => GetUsed(player.Record, clear.ClearItemType),
        QuestConditionType.LEVEL_GOAL => player.Record.BestLevel,
        QuestConditionType.MAP_LEVEL => player.Map.Level,
        QuestConditionType.NEST_COUNT => player.NestDatas.Count,
        QuestConditionType.COLLECTION_COUNT => player.Collections.TotalCount(),
        QuestConditionType.UPGRADE_INCUBATOR_GOAL => player.IncubatorLevel,
        QuestConditionType.UPGRADE_NEST_GOAL => player.Record.NestMaxLevel,
        QuestConditionType.ACCOUNT_LINK => player.AccountLink ? 1 : 0,
        _ => 0,
    };

    static int GetUsed(Record record, Define.ItemType? item) =>
        item == Define.ItemType.Food
            ? (int)Math.Clamp(record.UseFood, 0, int.MaxValue)
            : record.UseItems?.GetValueOrDefault($"{item}") ?? 0;
}
