using System.Globalization;

namespace Game;

/// <summary>The clock of the device. Taps change it from local time to UTC, fold it away and bring it back.</summary>
public class UI_Timer : UI_Base
{
    enum Mode { Local, Utc, Folded }

    public enum Texts { TimeText }
    public enum Images { TimerParent, TimerTouchGuard }

    const float FoldSeconds = 0.2f;

    static Mode ClockMode
    {
        get => (Mode)Settings.IsUTCTimer;
        set => Settings.IsUTCTimer = (int)value;
    }

    protected override void OnEnable()
    {
        Init();
        Timer();
    }

    protected override void OnDisable() => this.RemoveListener(GameObserverType.Game.TIMER);

    void Init()
    {
        this.SetListener(GameObserverType.Game.TIMER, Timer);
        GetImage(Images.TimerParent).Object.LocalScale = new Vector3(ClockMode == Mode.Folded ? 0 : 1);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Get<Button>()!.Clicked += ChangeMode;
    }

    public void Timer()
    {
        var utc = TimeManager.CurrentTime;
        GetTextMesh(Texts.TimeText).Text = ClockMode == Mode.Local
            ? TimeZoneInfo.ConvertTime(utc, Device.TimeZone).ToString("HH:mm", CultureInfo.InvariantCulture)
            : $"<size=70%>UTC\n</size>{utc.ToUniversalTime().ToString("HH:mm", CultureInfo.InvariantCulture)}";
    }

    void ChangeMode()
    {
        var isFolded = ClockMode >= Mode.Folded;
        ClockMode = isFolded ? Mode.Local : ClockMode + 1;
        if (isFolded) Fold(1, Ease.OutBack);
        else if (ClockMode == Mode.Folded) Fold(0, Ease.InBack);
        Timer();
    }

    void Fold(float scale, Ease ease)
    {
        var guard = GetImage(Images.TimerTouchGuard).Object;
        guard.Active = true;
        GetImage(Images.TimerParent).Object.ScaleTo(scale, FoldSeconds).Ease(ease).OnComplete(() => guard.Active = false);
    }
}
