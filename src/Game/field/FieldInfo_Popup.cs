namespace Game;

/// <summary>
/// A bubble over something on the field that tells what a trip there brings. Its button takes the camera there and opens the
/// screen on which a group is put together.
/// </summary>
public abstract class FieldInfo_Popup : BubblePopup
{
    Action? _timer;

    /// <summary>Draws what changes with time: now, and once a second until the popup closes. A wait may end meanwhile.</summary>
    protected void ShowEachSecond(Action refresh)
    {
        StopTimer();
        _timer = refresh;
        refresh();
        Services.Game.AddTimerListener(refresh);
    }

    /// <summary>Without a wait there is no countdown.</summary>
    protected static void ShowCoolTime(Label text, bool isWaiting, int seconds)
    {
        text.Object.Active = isWaiting;
        text.Text = Util.ToTimerTextFormat(seconds);
    }

    void StopTimer()
    {
        if (_timer is { } timer) Services.Game.RemoveTimerListener(timer);
        _timer = null;
    }

    public override void Reset() => StopTimer();

    /// <summary>
    /// Nothing of it is seen while the camera flies. It closes with the flight, also when the player wants to go elsewhere
    /// meanwhile.
    /// </summary>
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
