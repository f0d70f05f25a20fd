namespace Game;

/// <summary>What screens ask about quests, events and supplies: the rules of the game, with the player filled in.</summary>
public static class MyEvents
{
    extension(QuestItem quest)
    {
        public int GetProgress(Dictionary<int, QuestRepository.QuestClearData> clearData, int? eventId = null) =>
            quest.GetProgress(Me, clearData, eventId);

        public bool IsClear(Dictionary<int, QuestRepository.QuestClearData> clearData, int? eventId = null) =>
            quest.IsClear(Me, clearData, eventId);

        public bool IsAnyClear(Dictionary<int, QuestRepository.QuestClearData> clearData) => quest.IsAnyClear(Me, clearData);
    }

    extension(QuestContainer quests)
    {
        public List<QuestItem> GetClaimableQuest() => quests.GetClaimableQuest(Me);

        public bool IsBonusWaiting(bool isDaily) => quests.IsBonusWaiting(Me, isDaily);
    }

    extension(MilestoneModule milestone)
    {
        public List<QuestItem>? GetClaimableQuest(int eventId, MilestoneModuleData data, bool isDaily) =>
            milestone.GetClaimableQuest(Me, eventId, data, isDaily);
    }

    extension(FieldRepository field)
    {
        public FieldEnemy[] GetFieldEnemies() => field.GetFieldEnemies(Me);

        public FieldEnemy[] GetMiniGameTargets() => field.GetMiniGameTargets(Me);
    }

    extension(SupplyReward chest)
    {
        public Item GetCurrentReward() => chest.GetCurrentReward(Me);
    }

    extension(SupplyData supply)
    {
        public TimeSpan GetRemainTime() => supply.GetRemainTime(Me);

        public TimeSpan GetAchieveTime() => supply.GetAchieveTime(Me);

        public float GetAchievePercent() => supply.GetAchievePercent(Me);

        /// <summary>The chest begins to shake early enough to open in time.</summary>
        public bool IsAchieveAvailable(Animator chest) => supply.IsAchieveAvailable(
            Me, TimeSpan.FromSeconds(chest.Controller!.ClipLength("DailySupply_HomeOB_Claimable")));
    }
}
