namespace Game;

/// <summary>A bubble that tells more about a button and points at it. The next tap takes it away.</summary>
public abstract class PointingPanel : Component
{
    /// <summary>How far the arrow can go to the side.</summary>
    const float Reach = 200;

    /// <summary>Below this height there is no room under the button.</summary>
    const float Low = 500;

    const float ArrowDepth = 13;

    /// <summary>To be called with everything written: the bubble then has its size.</summary>
    protected void Settle(SceneObject? opener = null)
    {
        var closer = Object.GetOrAdd<UI_OutsideClickCloser>();
        closer.ButtonGO = opener;
        closer.SetOptions(shouldDestroy: true, isCheckTarget: false);
        Object.Rect!.Rebuild();
    }

    /// <summary>As near to the middle as the arrow allows, and above the button where there is no room below.</summary>
    public void MoveToScreenCenterBasedOnCurrentParent(Vector3 buttonPos, float posYOffset)
    {
        var (panel, button) = (Object.Rect!, Object.Parent!.ToLocal(buttonPos));
        var away = panel.Height / 2 + posYOffset;
        var isAbove = buttonPos.Y - away < Low;
        var aside = Math.Clamp(button.X, -Reach, Reach);
        panel.AnchoredPosition = new Vector2(button.X - aside, button.Y + (isAbove ? away : -away));

        var arrow = Part("Arrow");
        arrow.Rect!.AnchorMin = arrow.Rect.AnchorMax = new Vector2(0.5f, isAbove ? 0 : 1);
        arrow.Rect.AnchoredPosition = new Vector2(aside, isAbove ? ArrowDepth : -ArrowDepth);
        arrow.LocalAngles = new Vector3(0, 0, isAbove ? 0 : 180);
    }
}
