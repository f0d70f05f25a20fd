namespace Game;

/// <summary>A page of help that gives a small reward once.</summary>
public abstract class Tip_Popup : UI_Popup
{
    /// <summary>Called when the reward has been claimed, so that the red dot can go.</summary>
    public void SetRemoveReddotAction(Action action) { }
}
