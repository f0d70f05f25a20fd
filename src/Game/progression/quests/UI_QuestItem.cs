namespace Game;

/// <summary>One quest: what to do, how far it is, what it brings, and the button that collects it.</summary>
public class UI_QuestItem : Component
{
    const string PointsOfBoard = "BDR_Quest_Reward_Xp_S", PassPoints = "XP_Icon";

    /// <summary>Where the points of the dice board are counted, from the middle of the screen.</summary>
    static readonly Vector2 BoardPoints = new(360, -809);

    static readonly Color Ready = Color.Parse("#FFF1D8"), Resting = Color.Parse("#D9D9D9");

    /// <summary>The two quests that the newcomer should not miss.</summary>
    static readonly int[] Stars = [1000, 1010];

    Label _questTitle = null!, _questProgressText = null!;
    Image _questProgressBar = null!, _questClaim = null!;
    Button _rewardClaimBtn = null!;
    SceneObject _questStar = null!, _cover = null!;
    SceneObject[] _rewardItems = [];

    /// <summary>Badge and button: not to be claimed, to be claimed.</summary>
    public Sprite[] ButtonSprites { get; set; } = [];
    public Sprite[] PanelSprites { get; set; } = [];

    static QuestRepository Sheet => DataRepository.Instance.QuestData;

    protected override void OnCreate()
    {
        (_questTitle, _questProgressText) = (Part<Label>("QuestTitle"), Part<Label>("QuestProgressText"));
        (_questProgressBar, _questClaim) = (Part<Image>("QuestProgressBar"), Part<Image>("QuestClaim"));
        _rewardClaimBtn = Part<Button>("RewardClaimBtn");
        (_questStar, _cover) = (Part("QuestStar"), Part("Cover"));
        _rewardItems = [.. Part("RewardItems").Children];
    }

    /// <summary>How far the quest is. Levels that count from 0 are told as players count them.</summary>
    public static (int Progress, int Goal) ProgressOf(QuestItem quest, QuestRepository.QuestClearData clear, int progress)
    {
        var first = clear.ConditionType is QuestConditionType.UPGRADE_INCUBATOR_GOAL or QuestConditionType.UPGRADE_NEST_GOAL ? 1 : 0;
        return (progress + first, clear.ClearValues[quest.Level] + first);
    }

    /// <summary>A quest of the player's own lists.</summary>
    public void InitNormal(QuestItem quest)
    {
        var (clear, reward) = (quest.GetClearData(Sheet.ClearData)!, quest.GetRewardData(Sheet.RewardData)!);
        var isReady = !quest.IsClaim && quest.IsClear(Sheet.ClearData);
        var progress = quest.GetProgress(Sheet.ClearData);
        _questTitle.SayWords(quest.GetTitleWithLevel(clear));
        _questStar.Active = Stars.Contains(quest.Id);
        ShowProgress(progress, clear.ClearValues[quest.Level], ProgressOf(quest, clear, progress));
        ShowState(quest.IsClaim, isReady);

        var look = (quest.IsClaim, isReady);
        Show(0, reward.ContentPoint > 0 ? Pictures.GetItemSprite(Define.ItemType.Ammonite) : null, reward.ContentPoint, look);
        Show(1, reward.PassPoint > 0 ? Pictures.Load<Sprite>(PassPoints) : null, reward.PassPoint, look);
        ShowItems(2, reward.Items, look);
        _rewardClaimBtn.AddButtonEvent(() =>
        {
            if (!isReady || Me.CheckAndShowNewsletterLimit()) return;
            // The row shows the next stage by the time the answer is here.
            Api.QuestClearClaim(quest.Id).OnResult((ok, _) =>
            {
                if (ok) Array.ForEach(reward.Items, UI.StartNewsLetterEffect);
            });
        });
    }

    /// <summary>A quest of an event, which counts by itself and claims its whole list.</summary>
    public void InitMilestoneQuest(int eventId, bool isDaily, QuestItem quest, Dictionary<int, QuestRepository.QuestClearData> clearData,
        Dictionary<int, QuestRepository.QuestRewardData[]> rewardData, string titleKey)
    {
        var (clear, reward) = (quest.GetClearData(clearData)!, quest.GetRewardData(rewardData)!);
        var isReady = !quest.IsClaim && quest.IsClear(clearData, eventId);
        var (progress, goal) = (quest.GetProgress(clearData, eventId), clear.ClearValues[quest.Level]);
        var isBoard = DataRepository.Event.GetEvent(eventId)?.Type == EventType.BoardReward;
        _questTitle.SayWords(quest.GetTitleWithLevel(clear, titleKey, isEvent: true));
        _questStar.Active = false;
        ShowProgress(progress, goal, (progress, goal));
        ShowState(quest.IsClaim, isReady);

        var look = (quest.IsClaim, isReady);
        var points = isBoard && reward.PassPoint > 0 ? Pictures.Load<Sprite>(PointsOfBoard) : null;
        Show(0, points, reward.PassPoint, look);
        ShowItems(1, reward.Items, look);
        _rewardClaimBtn.AddButtonEvent(() =>
        {
            if (!isReady || Me.CheckAndShowNewsletterLimit()) return;
            Api.ClaimAllEventQuest(eventId, isDaily).OnResult((ok, _) =>
            {
                if (!ok) return;
                if (points != null) UI.StartSpriteEffect(points, BoardPoints);
                Array.ForEach(reward.Items, UI.StartNewsLetterEffect);
            });
        });
    }

    // --- How it looks

    void ShowProgress(int progress, int goal, (int Progress, int Goal) shown)
    {
        _questProgressText.Text = $"{shown.Progress}/{shown.Goal}";
        _questProgressBar.Fill = (float)progress / goal;
    }

    void ShowState(bool isClaim, bool isReady)
    {
        _cover.Active = isClaim;
        _questClaim.Sprite = ButtonSprites[isReady ? 1 : 0];
        _rewardClaimBtn.Get<Image>()!.Sprite = PanelSprites[isReady ? 1 : 0];
    }

    /// <summary>From that place on. What is left over is hidden.</summary>
    void ShowItems(int first, Item[] items, (bool IsClaim, bool IsReady) look)
    {
        for (var i = first; i < _rewardItems.Length; i++)
        {
            var item = items.ElementAtOrDefault(i - first);
            Show(i, item == null ? null : Pictures.GetItemSprite(item), item?.Amount ?? 0, look);
            if (item != null) Pictures.ApplyIconImage(_rewardItems[i].Part<Image>("Icon"), item);
        }
    }

    void Show(int place, Sprite? sprite, int amount, (bool IsClaim, bool IsReady) look)
    {
        var slot = _rewardItems[place];
        slot.Active = sprite != null;
        if (sprite == null) return;
        slot.Get<Image>()!.Color = look.IsReady ? Ready : Resting;
        slot.Part("Claim").Active = look.IsClaim;
        slot.Part<Image>("Icon").Sprite = sprite;
        slot.GetInChildren<Label>(inactive: true)!.Text = $"{amount}";
    }
}
