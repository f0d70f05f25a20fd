namespace Game;

/// <summary>Which quests stand on the player's lists.</summary>
static class QuestLists
{
    static QuestRepository Sheet => DataRepository.Instance.QuestData;

    extension(QuestItem quest)
    {
        /// <summary>A record can be older than the sheet, and what is done on the tribe map comes with the map.</summary>
        public bool IsListed => Sheet.ClearData.TryGetValue(quest.Id, out var clear) && Sheet.RewardData.ContainsKey(quest.Id)
            && (clear.ConditionType is < QuestConditionType.TRIBE_KILL_UNIT or > QuestConditionType.TRIBE_PURCHASE_SHOP
                || Me.PlayPhase == UserPlayPhase.AFTER_LEVEL50_TRIBE);
    }
}
