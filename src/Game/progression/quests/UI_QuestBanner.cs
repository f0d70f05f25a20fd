namespace Game;

/// <summary>The next quest, in thumb's reach. For newcomers it is the guide, and for everybody the way to what can be collected.</summary>
public class UI_QuestBanner : Component
{
    /// <summary>The first quest of all. Up to its third stage the banner leads nowhere else.</summary>
    const int FirstQuest = 1004, GuidedStages = 2;

    /// <summary>Without progress below it.</summary>
    const float TitleAlone = 5;

    static readonly Color Ready = Color.Parse("#FEDA49"), ReadyIcon = Color.Parse("#FFF1D8"), RestingIcon = Color.Parse("#D9D9D9");

    Button _button = null!, _clearButton = null!;
    Label _title = null!, _progress = null!, _rewardCount = null!;
    Image _icon = null!, _iconBox = null!, _eventFace = null!;
    SceneObject _eventCover = null!;
    Event? _currentEvent;
    Tween? _clearTween;
    float _titleHeight;
    bool _isReset;

    static QuestRepository Sheet => DataRepository.Instance.QuestData;

    static int GuidedStage => Me.Quests.FindQuestId(FirstQuest)?.Level ?? int.MaxValue;

    void Reset()
    {
        if (_isReset) return;
        _isReset = true;
        (_button, _clearButton) = (Part<Button>("TargetQuest"), Part<Button>("ClearButton"));
        (_title, _progress, _rewardCount) = (Part<Label>("Title"), Part<Label>("Progress"), Part<Label>("RewardCount"));
        _titleHeight = _title.Object.Rect!.AnchoredPosition.Y;
        (_icon, _eventFace) = (Part<Image>("Icon"), Part<Image>("EventFace"));
        _iconBox = _icon.Object.Parent!.Get<Image>()!;
        _eventCover = Part("EventCover");
        // A new nest and a hatchling join their lists a moment after the reply that brings them.
        foreach (var change in new[] { GameObserverType.Data.ON_UPDATE, GameObserverType.Data.NestDatas, GameObserverType.Data.UnitDatas })
            this.SetListener(change, RefreshUI);
        this.SetListener(GameObserverType.Event.ON_EVENT_POPUP_OPEN, RefreshEvent);
    }

    // --- The quest

    public void RefreshUI()
    {
        Reset();
        RefreshEvent();
        _clearTween?.Kill();
        _clearTween = null;
        _button.Object.LocalScale = Vector3.One;
        _button.Get<Image>()!.Color = Color.White;

        var (quest, page, tab) = NextQuest();
        _button.AddButtonEvent(() =>
        {
            if (_currentEvent == null) ClickQuest(page, tab);
            else OpenEvent(_currentEvent);
        });
        ClearButtonRefresh(quest);
        _title.Object.SetPositionY(quest != null ? _titleHeight : TitleAlone);
        _progress.Object.Active = _iconBox.Object.Active = quest != null;
        if (quest == null) _title.Say("quest_title_empty");
        else Show(quest, quest.GetClearData(Sheet.ClearData)!, quest.GetRewardData(Sheet.RewardData)!.Items.FirstOrDefault());
    }

    static bool IsOpen(QuestItem quest) => quest.IsListed && !quest.IsClear(Sheet.ClearData);

    static (QuestItem? Quest, Quest_Popup.PageType Page, Quest_Popup.QuestTabType Tab) NextQuest()
    {
        var quests = Me.Quests;
        if (Services.Game.GetRecommendQuest() is { } next) return (next, Quest_Popup.PageType.Main, Quest_Popup.QuestTabType.Daily);
        if (quests.Daily.Find(IsOpen) is { } daily) return (daily, Quest_Popup.PageType.Quest, Quest_Popup.QuestTabType.Daily);
        if (quests.Weekly.Find(IsOpen) is { } weekly) return (weekly, Quest_Popup.PageType.Quest, Quest_Popup.QuestTabType.Weekly);
        return (quests.Main.Find(IsOpen), Quest_Popup.PageType.Main, Quest_Popup.QuestTabType.Weekly);
    }

    void Show(QuestItem quest, QuestRepository.QuestClearData clear, Item? reward)
    {
        var (progress, goal) = UI_QuestItem.ProgressOf(quest, clear, quest.GetProgress(Sheet.ClearData));
        _title.SayWords(quest.GetTitle(clear));
        _progress.Text = $"{progress}/{goal}";
        _rewardCount.Text = reward == null || reward.Type == Define.ItemType.Egg ? "" : $"{reward.Amount}";

        var isReady = quest.IsClear(Sheet.ClearData);
        _rewardCount.Object.Active = isReady;
        _iconBox.Color = isReady ? ReadyIcon : RestingIcon;
        _icon.Sprite = isReady && reward != null ? Pictures.GetItemSprite(reward) : Pictures.GetQuestIcon(quest, clear);
        if (!isReady) return;
        _button.Get<Image>()!.Color = Ready;
        _clearTween = _button.Object.ScaleTo(1.05f, 0.5).Ease(Ease.InSine).Loops(-1, thereAndBack: true);
    }

    /// <summary>Something else that can be collected.</summary>
    void ClearButtonRefresh(QuestItem? shown)
    {
        var quests = Me.Quests;
        bool IsWaiting(List<QuestItem> list) => list.Exists(quest => quest != shown && !quest.IsClaim && quest.IsClear(Sheet.ClearData));
        (bool IsWaiting, Quest_Popup.PageType Page, Quest_Popup.QuestTabType Tab)[] places =
        [
            (IsWaiting(quests.Main), Quest_Popup.PageType.Main, Quest_Popup.QuestTabType.Daily),
            (IsWaiting(quests.Daily) || quests.IsBonusWaiting(isDaily: true), Quest_Popup.PageType.Quest, Quest_Popup.QuestTabType.Daily),
            (IsWaiting(quests.Weekly) || quests.IsBonusWaiting(isDaily: false), Quest_Popup.PageType.Quest, Quest_Popup.QuestTabType.Weekly),
        ];
        var (isWaiting, page, tab) = places.FirstOrDefault(place => place.IsWaiting);
        _clearButton.Object.Active = GuidedStage > GuidedStages && isWaiting;
        _clearButton.AddButtonEvent(() => ClickQuest(page, tab));
    }

    static void ClickQuest(Quest_Popup.PageType page, Quest_Popup.QuestTabType tab)
    {
        Util.Haptic(2);
        if (Me.Quests.FindQuestId(FirstQuest) is not { } first || first.Level > GuidedStages)
        {
            var popup = UI.ShowPopupUI<Quest_Popup>();
            popup.ShowPage(page);
            popup.SelectQuestTab(tab);
        }
        else if (!first.IsClear(Sheet.ClearData)) UI.ShowPopupUI<TextNoti_Popup>().SetStringType(2, isAutoClose: true);
        else
        {
            var reward = first.GetRewardData(Sheet.RewardData)!;
            Api.QuestClearClaim(FirstQuest).OnResult((ok, _) =>
            {
                if (ok) Array.ForEach(reward.Items, UI.StartNewsLetterEffect);
            });
        }
    }

    // --- An event that the player has not looked at yet

    void RefreshEvent()
    {
        _currentEvent = Me.PlayPhase < UserPlayPhase.AFTER_HATCH70_EVENT ? null
            : DataRepository.Event.GetEventsInOngoing().Find(running => EventDoors.Has(running.Type) && !Settings.IsCloseEventFace(running.Type, running.Id));
        var schedule = _currentEvent == null ? null : Pictures.GetEventSchedule(_currentEvent);
        _eventCover.Active = _currentEvent != null;
        if (schedule == null) return;
        _eventFace.Sprite = schedule.BannerSprite ?? schedule.MainSprite;
        Part<Label>("EventName").Say(schedule.NameKey);
    }

    static void OpenEvent(Event running)
    {
        UI.ShowPopupUI<Event_Schedule_Popup>();
        Settings.SetCloseEventFace(running.Type, running.Id);
        GameObserver.Call(GameObserverType.Event.ON_EVENT_POPUP_OPEN);
    }
}
