namespace Game;

/// <summary>The level pass as a page of its event's screen.</summary>
public abstract class EventPassPage : UI_Page
{
    public enum Buttons { PassClaimAllBtn }

    EventPassBoard _board = null!;

    protected abstract EventType Event { get; }

    protected LevelPass? Pass => _board.Pass;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _board = Object.Add<EventPassBoard>();
        _board.Setting(Event, hasHeader: false);
        GetButton(Buttons.PassClaimAllBtn).AddButtonEvent(_board.ClaimAll);
    }

    public override void Init()
    {
        base.Init();
        _board.Show();
    }

    public override void Close() { }
}
