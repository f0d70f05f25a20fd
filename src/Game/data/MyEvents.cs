namespace Game;

/// <summary>What screens ask about quests, events and supplies: the rules of the game, with the player filled in.</summary>
public static class MyEvents
{
    extension(QuestItem quest)
    {
        public int GetProgress(Dictionary<int, QuestRepository.QuestClearData> clearData, int? eventId = null) =>
            quest.GetProgress(User.Me, clearData, eventId);

        public bool IsClear(Dictionary<int, QuestRepository.QuestClearData> clearData, int? eventId = null) =>
            quest.IsClear(User.Me, clearData, eventId);

        public bool IsAnyClear(Dictionary<int, QuestRepository.QuestClearData> clearData) => quest.IsAnyClear(User.Me, clearData);
    }

    extension(QuestContainer quests)
    {
        public List<QuestItem> GetClaimableQuest() => quests.GetClaimableQuest(User.Me);

        public bool IsReadyDailyReward() => quests.IsReadyDailyReward(User.Me);

        public bool IsReadyWeeklyReward() => quests.IsReadyWeeklyReward(User.Me);
    }

    extension(MilestoneModule milestone)
    {
        public List<QuestItem>? GetClaimableQuest(int eventId, MilestoneModuleData data, bool isDaily) =>
            milestone.GetClaimableQuest(User.Me, eventId, data, isDaily);
    }

    extension(FieldRepository field)
    {
        public FieldEnemy[] GetFieldEnemies() => field.GetFieldEnemies(User.Me);

        public FieldEnemy[] GetMiniGameTargets() => field.GetMiniGameTargets(User.Me);
    }

    extension(SupplyReward chest)
    {
        public Item GetCurrentReward() => chest.GetCurrentReward(User.Me);
    }

    extension(SupplyData supply)
    {
        public TimeSpan GetRemainTime() => supply.GetRemainTime(User.Me);

        public TimeSpan GetAchieveTime() => supply.GetAchieveTime(User.Me);

        public float GetAchievePercent() => supply.GetAchievePercent(User.Me);

        /// <summary>The chest begins to shake early enough to open in time.</summary>
        public bool IsAchieveAvailable(Animator chest) => supply.IsAchieveAvailable(
            User.Me, TimeSpan.FromSeconds(chest.Controller!.ClipLength("DailySupply_HomeOB_Claimable")));
    }
}
