namespace Game;

/// <summary>The Escape key leaves the popup that lies in front, after what has unfolded on it, and Enter or the space bar agrees with it.</summary>
public partial class UIManager
{
    /// <summary>Strokes of the Escape key that wait until the popup in front has come up or gone.</summary>
    int _escapes;

    double _lastEscape = double.NegativeInfinity;

    UI_Popup? Front => _popupList.Where(popup => !IsPassing(popup)).Reverse().MaxBy(popup => popup.Get<Canvas>()?.Order);

    protected override void OnUpdate()
    {
        // Where a finger would reach nothing, the keys do not either. In a text they end the typing.
        if (NetworkLoading.IsInTheWay || Notice.IsShown || ServiceSheet.IsShown || NativeDialog.IsShown) return;
        var front = Front;
        if (Input.KeyDown(Key.Escape) && !TextInput.TakesEscape) _escapes++;
        if (_escapes > 0)
        {
            if (front is { IsMoving: true }) return;
            _escapes--;
            Leave(front);
        }
        else if ((Input.KeyDown(Key.Enter) || Input.KeyDown(Key.Space)) && !TextInput.IsAnyEditing) front?.OnEnter();
    }

    void Leave(UI_Popup? front)
    {
        Touches.LeaveByKey();
        // One that has waited, or follows another at once, is meant for a sheet, not for the place. A slow frame hears of it late.
        var isForPlace = Input.KeyDown(Key.Escape) && Time.RealNow - Time.RealDelta - _lastEscape > Touches.Reaction;
        _lastEscape = Time.RealNow;
        if (front is not { IsGuarded: true } && Unfolded.CloseLast(front?.Object)) return;
        if (front != null) front.OnEscape();
        else if (isForPlace) _currentScene?.OnEscape();
    }
}
