namespace Game;

/// <summary>A bubble over something in the world, which stays bright around it. A tap beside it closes.</summary>
public abstract class BubblePopup : UI_Popup
{
    /// <summary>How near the middle of the bubble may come to the upper and the lower edge.</summary>
    const float Edge = 350;

    /// <summary>The tip follows its target as far as the bubble is straight.</summary>
    const float Round = 75;

    public enum Buttons { BGExitBtn }
    public enum Images { BG }

    Vector3 _target;

    /// <summary>It has been placed in a window of this size, with its target there.</summary>
    (Vector2 Room, Vector2 At) _placed;

    (Vector2, Vector2) View => (Object.Rect!.Size, Camera.Main?.WorldToScreen(_target) ?? Screen.Size / 2);

    /// <summary>The middle of the bubble lies so far above its target.</summary>
    protected virtual float Above => 400;

    /// <summary>How near it may come to the left edge, and to the right one.</summary>
    protected virtual (float Left, float Right) Sides => (300, 300);

    public override void Init()
    {
        base.Init();
        ShowBubble(true);
    }

    protected void ShowBubble(bool isShown) => GetButton(Buttons.BGExitBtn).Object.Active = GetImage(Images.BG).Object.Active = isShown;

    protected void PlaceOver(Vector3 target)
    {
        _target = target;
        _placed = View;
        var room = _placed.Room;
        var at = _placed.At * room.X / Screen.Size.X;
        var bubble = GetImage(Images.BG).Object.Rect!;
        var (half, side) = (bubble.Height / 2, bubble.Width / 2);
        // Near the upper edge it hangs below its target, or it would hide it.
        var isBelow = Above > half && at.Y + Above + half > room.Y;
        var edge = Math.Max(Edge, half);
        var place = new Vector2(Within(at.X, Math.Max(Sides.Left, side), room.X - Math.Max(Sides.Right, side)),
            Within(isBelow ? at.Y - Above : at.Y + Above, edge, room.Y - edge));
        bubble.AnchoredPosition = place;
        if (FindChild("Tail") is not { Rect: { } tail } tip) return;
        var reach = bubble.Width / 2 - Round;
        tail.AnchorMin = tail.AnchorMax = new(0.5f, isBelow ? 1 : 0);
        tip.LocalAngles = new(0, 0, isBelow ? 90 : -90);
        tail.AnchoredPosition = tail.AnchoredPosition with { X = Math.Clamp(at.X - place.X, -reach, reach) };
    }

    protected override void OnLateUpdate()
    {
        if (_placed != default && _placed != View) PlaceOver(_target);
    }

    static float Within(float value, float least, float most) => value > most ? most : Math.Max(value, least);
}
