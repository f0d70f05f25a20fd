namespace Game;

/// <summary>The Escape key leaves the popup that lies in front, after what has unfolded on it.</summary>
public partial class UIManager
{
    UI_Popup? Front => _popupList.AsEnumerable().Reverse().MaxBy(popup => popup.Get<Canvas>()?.Order);

    protected override void OnUpdate()
    {
        // In a text the key ends the typing. Where a finger would reach nothing, the key does not either.
        if (!Input.KeyDown(Key.Escape) || TextInput.TakesEscape || NetworkLoading.IsInTheWay || Notice.IsShown || ServiceSheet.IsShown) return;
        var front = Front;
        if (!Unfolded.CloseLast(front?.Object)) front?.OnEscape();
    }
}
