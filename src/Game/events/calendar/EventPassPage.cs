namespace Game;

/// <summary>The level pass of an event: how far it is, and the rewards of each level.</summary>
public abstract class EventPassPage : UI_Page
{
    public enum Texts { PassProgressText, PassLevelText }
    public enum Images { PassProgressGauge }
    public enum Buttons { PassClaimAllBtn }

    RecyclingList _scroll = null!;

    protected abstract EventType Event { get; }

    protected MilestoneModuleData? Data => DataRepository.Event.GetEventInValid(Event)?.MetaData.MilestoneData;

    protected LevelPass? Pass => (UserEvent.Instance.GetUserEvent(Event) as IMilestoneModule)?.Milestone?.LevelPass;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _scroll = Object.GetInChildren<RecyclingList>(inactive: true)!;
        _scroll.Fill += (level, row) => row.Get<UI_LevelPassItem>()!.Init(Data!.LevelPassData!, Pass, level, isFirst: false, ClaimAll);
        GetButton(Buttons.PassClaimAllBtn).AddButtonEvent(ClaimAll);
    }

    void ClaimAll() => EventUtils.ShowClaimAllPass(Event);

    public override void Init()
    {
        base.Init();
        Refresh(keepPosition: false);
        RefreshPassLevel();
        _scroll.ScrollTo((Pass?.Level ?? 0) - 1);
        this.SetListener(GameObserverType.Event.ON_DATA_UPDATE, () =>
        {
            Refresh(keepPosition: true);
            RefreshPassLevel();
        });
    }

    public void Refresh(bool keepPosition)
    {
        if (Data?.LevelPassData is not [var first, ..]) return;
        _scroll.RecycleAll();
        if (keepPosition) _scroll.Refresh(first.RewardTable.Length);
        else _scroll.Init(first.RewardTable.Length);
    }

    /// <summary>After the last level the way stays full.</summary>
    public void RefreshPassLevel()
    {
        if (Data?.LevelPassExpData is not { Count: > 0 } levels || Pass is not { } pass) return;
        var needed = levels[Math.Min(pass.Level, levels.Count - 1)];
        var reached = pass.Level == levels.Count ? needed : pass.Exp;
        GetImage(Images.PassProgressGauge).Fill = (float)reached / needed;
        GetTextMesh(Texts.PassProgressText).Text = $"{reached}/{needed}";
        GetTextMesh(Texts.PassLevelText).Text = $"{pass.Level}";
    }

    public override void Close() { }
}
