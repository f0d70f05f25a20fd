namespace Game;

/// <summary>What a quest is called, wherever it is shown.</summary>
public static class QuestWords
{
    const int MutantBoss = 1001;

    extension(QuestItem quest)
    {
        /// <summary>Two quests are called by their goal; a quest of an event can bring a title of its own.</summary>
        public string GetTitle(QuestRepository.QuestClearData clear, string titleKey = "", bool isEvent = false)
        {
            var key = titleKey != "" ? titleKey : "quest_title_" + $"{clear.ConditionType}".Replace("_", "").ToLowerInvariant();
            if (clear is { ConditionType: QuestConditionType.USE_ITEM, ClearItemType: { } item })
                return Words.GetDynamicText(key, Words.GetText($"{item}".ToLowerInvariant()));
            return Words.GetText(quest.Id switch
            {
                MutantBoss when !isEvent => "quest_title_normalmbrclear",
                QuestItem.AccountLink when !isEvent => "quest_title_accountlink",
                _ => key,
            });
        }

        /// <summary>With the stage in front, where there are several.</summary>
        public string GetTitleWithLevel(QuestRepository.QuestClearData clear, string titleKey = "", bool isEvent = false) =>
            (clear.ClearValues.Length >= 2 ? $"{Words.Embed($"Lv{quest.Level + 1}")} " : "") + quest.GetTitle(clear, titleKey, isEvent);
    }
}
