namespace Game;

/// <summary>A page with the level pass of an event.</summary>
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
