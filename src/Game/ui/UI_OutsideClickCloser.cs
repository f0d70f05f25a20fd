using System.Collections;

namespace Game;

/// <summary>Closes its object when the player taps somewhere else.</summary>
public class UI_OutsideClickCloser : Component
{
    /// <summary>Opens and closes the object by itself, so a tap on it counts as inside.</summary>
    public SceneObject? ButtonGO { get; set; }

    /// <summary>Destroys the object instead of hiding it.</summary>
    public bool ShouldDestroy { get; set; }

    /// <summary>False closes on any tap, inside or not.</summary>
    public bool IsCheckTarget { get; set; } = true;

    public void SetOnOffButton(SceneObject button) => ButtonGO = button;

    public void SetOptions(bool shouldDestroy, bool isCheckTarget) => (ShouldDestroy, IsCheckTarget) = (shouldDestroy, isCheckTarget);

    protected override void OnEnable()
    {
        StartRoutine(Watch());
        Unfolded.Add(Object, Object, Close);
    }

    IEnumerator Watch()
    {
        do yield return null;
        while (!Input.Down || IsCheckTarget && IsInside(Input.Position));
        Close();
    }

    void Close()
    {
        if (ShouldDestroy) Pictures.Destroy(Object);
        else Object.Active = false;
    }

    bool IsInside(Vector2 point) => Touches.HitsAt(point, Object.GetInParent<Canvas>())
        .Exists(hit => hit.IsBelow(Object) || hit == ButtonGO);
}
