namespace Game;

/// <summary>What brings dice: the tasks of the day, and those of the whole event.</summary>
public class BoardReward_Quest : UI_Page
{
    public enum Texts { PassLevelText, PassProgressText }
    public enum Buttons { DailyQuestBtn, PeriodQuestBtn }
    public enum Images { PassProgressGauge }
    public enum QuestType { QuestDaily = 0, QuestPeriod = 1 }

    static readonly Color Closed = new(0.5f, 0.5f, 0.5f);

    RecyclingList _scroll = null!;
    QuestType _questType;
    List<QuestItem> _sorted = [];

    /// <summary>Of the list's own button: closed, and open.</summary>
    public Sprite[] QuestTabSprites { get; set; } = [];

    static Event Running => DataRepository.Event.GetEventInValid(EventType.BoardReward)!;

    static MilestoneModuleData Data => Running.MetaData.MilestoneData;

    static MilestoneModule Mine => UserEvent.Instance.BoardReward!.Milestone;

    bool IsDaily => _questType == QuestType.QuestDaily;

    Dictionary<int, QuestRepository.QuestClearData> Clear => (IsDaily ? Data.DailyQuestClearData : Data.PeriodQuestClearData)!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _scroll = Object.GetInChildren<RecyclingList>(inactive: true)!;
        _scroll.Fill += OnQuestFill;
        foreach (var (button, type) in new[] { (Buttons.DailyQuestBtn, QuestType.QuestDaily), (Buttons.PeriodQuestBtn, QuestType.QuestPeriod) })
        {
            GetButton(button).AddButtonEvent(() => ShowPage(type));
            GetButton(button).Get<UIRedDotHandler>()!.Init(
                () => UserEvent.Instance.BoardReward is { } mine && BoardReward_Main_Popup.HasNews(mine, Running, type == QuestType.QuestDaily),
                GameObserverType.Event.ON_DATA_UPDATE);
        }
    }

    public override void Init()
    {
        base.Init();
        ShowPage(QuestType.QuestDaily);
        this.SetListener(GameObserverType.Event.ON_DATA_UPDATE, () => RefreshQuest(keep: true));
    }

    public void ShowPage(QuestType type)
    {
        _questType = type;
        RefreshQuest(keep: false);
        foreach (var (button, isOpen) in new[] { (Buttons.DailyQuestBtn, IsDaily), (Buttons.PeriodQuestBtn, !IsDaily) })
        {
            GetButton(button).Get<Image>()!.Sprite = Util.SafeGet(QuestTabSprites, isOpen ? 1 : 0);
            GetButton(button).Object.GetInChildren<Label>()!.Color = isOpen ? Tones.Ink : Closed;
        }
    }

    /// <summary>What can be collected comes first, what was collected last.</summary>
    void RefreshQuest(bool keep)
    {
        if (DataRepository.Event.GetEventInValid(EventType.BoardReward) == null) return;
        _sorted = [.. ((IsDaily ? Mine.DailyQuest : Mine.PeriodQuest) ?? []).OrderBy(quest => quest.IsClaim ? 2 : quest.IsClear(Clear, Running.Id) ? 0 : 1)];
        _scroll.RecycleAll();
        if (keep) _scroll.Refresh(_sorted.Count);
        else _scroll.Init(_sorted.Count);

        if (Data.LevelPassExpData is not { Count: > 0 } levels || Mine.LevelPass is not { } pass) return;
        var needed = levels[Math.Min(pass.Level, levels.Count - 1)];
        var reached = pass.Level == levels.Count ? needed : pass.Exp;
        GetImage(Images.PassProgressGauge).Fill = (float)reached / needed;
        GetTextMesh(Texts.PassProgressText).Text = $"{reached}/{needed}";
        GetTextMesh(Texts.PassLevelText).Text = $"{pass.Level}";
    }

    void OnQuestFill(int index, SceneObject row)
    {
        var rewards = IsDaily ? Data.DailyQuestRewardData : Data.PeriodQuestRewardData;
        var title = _sorted[index].Id == BoardRewardData.GOLDDICE_QUEST_ID ? "quest_title_boardmove" : "";
        row.Get<UI_QuestItem>()!.InitMilestoneQuest(Running.Id, IsDaily, _sorted[index], Clear, rewards!, title);
    }

    public override void Close() { }
}
