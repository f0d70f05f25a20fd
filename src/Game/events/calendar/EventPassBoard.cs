namespace Game;

/// <summary>The level pass of an event: how far it is, and the rewards of each level.</summary>
public class EventPassBoard : Component
{
    RecyclingList _scroll = null!;
    EventType _type;
    int _headers;

    /// <summary>At the last level there is nothing left to count.</summary>
    public bool IsQuietAtTop { get; set; }

    EventMetaData? _metaData => DataRepository.Event.GetEventInValid(_type)?.MetaData;

    MilestoneModuleData? Data => _metaData?.MilestoneData;

    public LevelPass? Pass => (UserEvent.Instance.GetUserEvent(_type) as IMilestoneModule)?.Milestone?.LevelPass;

    /// <param name="hasHeader">The first row is the place from which the way begins.</param>
    public void Setting(EventType type, bool hasHeader)
    {
        (_type, _headers) = (type, hasHeader ? 1 : 0);
        _scroll = Object.GetInChildren<RecyclingList>(inactive: true)!;
        _scroll.Fill += OnFill;
    }

    void OnFill(int index, SceneObject row) =>
        row.Get<UI_LevelPassItem>()!.Init(Data!.LevelPassData!, Pass, index - _headers, isFirstItem: index < _headers, ClaimAll);

    public void ClaimAll() => EventUtils.ShowClaimAllPass(_type);

    /// <summary>Opens where the player is.</summary>
    public void Show()
    {
        Refresh(keepPosition: false);
        _scroll.ScrollTo((Pass?.Level ?? 0) - 1);
        this.SetListener(GameObserverType.Event.ON_DATA_UPDATE, () => Refresh(keepPosition: true));
    }

    void Refresh(bool keepPosition)
    {
        if (Data?.LevelPassData is not [var first, ..]) return;
        _scroll.RecycleAll();
        if (keepPosition) _scroll.Refresh(first.RewardTable.Length + _headers);
        else _scroll.Init(first.RewardTable.Length + _headers);
        RefreshPassLevel();
    }

    /// <summary>After the last level the way stays full.</summary>
    void RefreshPassLevel()
    {
        if (Data?.LevelPassExpData is not { Count: > 0 } levels || Pass is not { } pass) return;
        var isTop = pass.Level >= levels.Count;
        var needed = isTop ? levels[^1] : levels[pass.Level];
        var reached = isTop ? needed : pass.Exp;
        Part<Image>("PassProgressGauge").Fill = (float)reached / needed;
        Part<Label>("PassProgressText").Text = isTop && IsQuietAtTop ? "" : $"{reached}/{needed}";
        Part<Label>("PassLevelText").Text = $"{pass.Level}";
    }
}
