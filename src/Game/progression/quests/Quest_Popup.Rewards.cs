namespace Game;

/// <summary>The bonus for many quests, the pass, and what is collected all at once.</summary>
public partial class Quest_Popup
{
    // --- The bonus of a day or a week

    void QuestClearRefresh()
    {
        var isDaily = _currentQuestTab == QuestTabType.Daily;
        var (reward, needed) = isDaily ? (Sheet.DailyClearReward, Sheet.RequiredDailyClear) : (Sheet.WeeklyClearReward, Sheet.RequiredWeeklyClear);
        var isTaken = isDaily ? Quests.IsDailyClearClaim : Quests.IsWeeklyClearClaim;
        var isReady = Quests.IsBonusWaiting(isDaily);
        var done = (isDaily ? Quests.Daily : Quests.Weekly).Count(quest => quest.IsAnyClear(Sheet.ClearData));
        GetTextMesh(Texts.QuestClearText).Say("quest_clear_reward", $"{done}/{needed}");

        var button = GetButton(Buttons.QuestClearBtn);
        button.Get<Image>()!.Sprite = QuestClaimSprites[isReady ? 1 : 0];
        button.AddButtonEvent(() =>
        {
            if (isReady) Api.QuestClearBonusClaim(isDaily).OnResult((ok, _) =>
            {
                if (ok) Array.ForEach(reward.Items, UI.StartNewsLetterEffect);
            });
        });
        ShowBonus(reward, isTaken);
    }

    void ShowBonus(QuestRepository.QuestRewardData reward, bool isTaken)
    {
        (Sprite? Icon, int Amount)[] parts =
        [
            (Pictures.GetItemSprite(Define.ItemType.Ammonite), reward.ContentPoint), (Pictures.Load<Sprite>("XP_Icon"), reward.PassPoint),
            .. reward.Items.Select(item => (Pictures.GetItemSprite(item), item.Amount)),
        ];
        foreach (var (slot, part) in GetObject(Pages.PageQuest).Part("ClearReward").Children.Zip(parts))
        {
            if (part.Icon != null) slot.Part<Image>("Icon").Sprite = part.Icon;
            slot.Part<Label>("Text").Text = $"{part.Amount}";
            slot.Part("Claim").Active = isTaken;
        }
    }

    void ClaimAllQuests() => Api.QuestClearClaimAll().OnResult((ok, reply) =>
    {
        if (!ok || Json.ReadObject(reply)["QuestRewards"] is not { } types) return;
        foreach (var type in Json.Read<List<Define.ItemType>>(types.ToString())!.Distinct()) UI.StartNewsLetterEffect(type);
    });

    // --- The pass

    void RefreshPass(bool keepPosition)
    {
        var levels = Sheet.LevelPassData[0].RewardTable.Length;
        if (keepPosition) _scrollPass.Refresh(levels + 1);
        else _scrollPass.Init(levels + 1);

        var pass = Quests.LevelPass;
        var isOpen = pass != null && !(pass.ExpireAt < TimeManager.CurrentTime);
        (_passActive.Active, _passActiveText.Active) = (isOpen, !isOpen);
        if (!isOpen) return;
        var steps = Sheet.LevelPassProgress;
        var (need, exp) = (steps[Math.Min(pass!.Level, steps.Count - 1)], pass.Level == steps.Count ? steps[^1] : pass.Exp);
        GetImage(Images.PassProgressGauge).Fill = (float)exp / need;
        GetTextMesh(Texts.PassProgressText).Text = $"{exp}/{need}";
        GetTextMesh(Texts.PassLevelText).Text = $"{pass.Level}";
        GetButton(Buttons.IAPGrowthBtn).Object.Part("Tag").Active = !pass.IsOwned(LevelPassTierType.Tier2);
        GetButton(Buttons.IAPBattleBtn).Object.Part("Tag").Active = !pass.IsOwned(LevelPassTierType.Tier3);
    }

    static void ShowPassClaimAll()
    {
        if (Me.CheckAndShowNewsletterLimit()) return;
        var items = LevelPasses.Waiting(Quests.LevelPass, Sheet.LevelPassData);
        if (items.Count == 0) UI.ShowTextNotify("event_minigame_pass_noclaim");
        else ClaimAll_Popup.Ask(items, () => Api.ClaimAllLevelPass(LevelPassType.QUEST, eventId: 0), (claimed, _) => claimed.ForEach(UI.StartNewsLetterEffect));
    }

    // --- Red dots

    static bool IsWaiting(List<QuestItem> quests) => quests.Exists(quest => !quest.IsClaim && quest.IsClear(Sheet.ClearData));

    static bool IsWaiting(bool isDaily) => IsWaiting(isDaily ? Quests.Daily : Quests.Weekly) || Quests.IsBonusWaiting(isDaily);

    void SetRedDots()
    {
        Func<bool>[] news =
            [() => IsWaiting(Quests.Main), () => IsWaiting(isDaily: true) || IsWaiting(isDaily: false), () => Quests.LevelPass?.IsClaimable() == true];
        foreach (var (tab, isShown) in Tabs.Zip(news))
            _tabController.GetButton(tab).Object.GetInChildren<UIRedDotHandler>(inactive: true)!.Init(isShown, GameObserverType.Data.Quests);
    }

    void RefreshRedDot()
    {
        GetButton(Buttons.DailyQuestBtn).Object.Part("Dot").Active = IsWaiting(isDaily: true);
        GetButton(Buttons.WeeklyQuestBtn).Object.Part("Dot").Active = IsWaiting(isDaily: false);
    }
}
