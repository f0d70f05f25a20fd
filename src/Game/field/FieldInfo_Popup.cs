namespace Game;

/// <summary>
/// A bubble over something on the field that tells what a trip there brings. Its button takes the camera there and opens the
/// screen on which a group is put together.
/// </summary>
public abstract class FieldInfo_Popup : BubblePopup
{
    Action? _timer;

    /// <summary>Counts down until the popup closes; without a wait there is no countdown.</summary>
    protected void ShowCoolTime(Label text, bool isWaiting, Func<int> seconds)
    {
        StopTimer();
        text.Object.Active = isWaiting;
        if (!isWaiting) return;
        _timer = () => text.Text = Util.ToTimerTextFormat(seconds());
        _timer();
        Services.Game.AddTimerListener(_timer);
    }

    void StopTimer()
    {
        if (_timer is { } timer) Services.Game.RemoveTimerListener(timer);
        _timer = null;
    }

    public override void Reset() => StopTimer();

    /// <summary>Nothing of it is seen while the camera flies. It closes with the flight, also when the player wants to go elsewhere meanwhile.</summary>
    protected void Leave(Func<Action, Tween> fly, Action open)
    {
        ShowBubble(false);
        fly(() =>
        {
            if (!IsAlive) return;
            UI.ClosePopupUI(this);
            if (Services.Game.Mode is not FieldMode) return;
            UI.FieldHud?.OnOffSideUI(false);
            open();
        }).OnKill(() =>
        {
            if (IsAlive) UI.ClosePopupUI(this);
        });
    }
}
