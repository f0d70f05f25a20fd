using System.Collections;

namespace Game;

/// <summary>An arrow at the edge of the screen that leads to something at home.</summary>
public partial class UI_GameScene_Home
{
    const float Above = 3.8f, VisibleTop = 0.92f;

    /// <summary>Where the arrow may stand, as shares of the screen's width.</summary>
    const float Left = 0.18f, Right = 0.82f;

    /// <summary>From its middle to its tip, and a little more.</summary>
    const float Reach = 105;

    static readonly Vector3 ViewFrom = new(0, 4, -25);

    readonly Dictionary<HomePingType, SceneObject> _pingDic = [];

    /// <summary>The upper edge of the dock, or of the chat, and the highest place of the arrow.</summary>
    float _footTop, _pingTop;

    Rect Goals => field ??= Part("Goals").Rect!;

    /// <summary>The open chat takes room away.</summary>
    void SetPingLimits() => (_footTop, _pingTop) = IsChatOpen ? (400, 0.85f * Screen.Height) : (270, 0.9f * Screen.Height);

    public void StartHomePingCo(SceneObject target, HomePingType type, Func<bool> isAvailable)
    {
        if (Object.IsActive && !_pingDic.ContainsKey(type) && isAvailable()) StartRoutine(UpdateHomePing(target, type, isAvailable));
    }

    IEnumerator UpdateHomePing(SceneObject target, HomePingType type, Func<bool> isAvailable)
    {
        if (Pictures.Instantiate("HomePingArrow", Object) is not { } arrow) yield break;
        _pingDic[type] = arrow;
        SetPingLimits();
        var marker = arrow.Child(0)!;
        marker.LocalScale = Vector3.Zero;
        marker.ScaleTo(1, 0.3f).Ease(Ease.OutBack);
        var picture = marker.Child(1)!.Get<Image>()!;
        picture.Sprite = Pictures.Load<Sprite>($"Home_Ping_{type}");
        picture.Object.Rect!.SizeDelta = type == HomePingType.DailySupply ? new Vector2(40, 85) : new Vector2(100);
        picture.Color = type == HomePingType.DailySupply ? new Color(1, 0.871f, 0) : Color.White;
        arrow.GetInChildren<Button>()?.AddButtonEvent(() => Services.Input.MainCamTr.MoveTo(target.Position + ViewFrom, 0.4f).Ease(Ease.OutSine));

        while (Settings.DailySupplyPing && isAvailable())
        {
            PlacePing(arrow, target);
            yield return null;
        }
        _pingDic.Remove(type);
        arrow.Destroy();
    }

    void PlacePing(SceneObject arrow, SceneObject target)
    {
        if (Camera.Main is not { } camera) return;
        arrow.Child(0)!.Active = camera.Object.Position.Z <= target.Position.Z;
        var share = camera.WorldToScreen(target.Position) / Screen.Size;
        var isVisible = share is { X: > 0 and < 1, Y: > 0 and < VisibleTop };
        var at = isVisible ? camera.WorldToScreen(target.Position.AddY(Above)) : camera.WorldToScreen(target.Position);
        // It covers no line of the chat, and no goal where those lie above it. In wide windows all of them are higher.
        var foot = Math.Max(_footTop, Goals.AnchoredPosition.Y + Goals.Height);
        var place = Vector2.Clamp(at, new(Left * Screen.Width, (foot + Reach) * HudGrows.Share), new(Right * Screen.Width, _pingTop));
        arrow.Position = new Vector3(place, arrow.Position.Z);
        var angle = isVisible ? -90 : MathF.Atan2(at.Y - place.Y, at.X - place.X) * 180 / MathF.PI;
        arrow.Child(0)!.Child(0)!.LocalAngles = new Vector3(0, 0, angle);
    }

    void RemovePings()
    {
        foreach (var arrow in _pingDic.Values) arrow.Destroy();
        _pingDic.Clear();
    }
}
