using System.Collections;

namespace Game;

/// <summary>Arrows at the edge of the screen: somebody of the tribe points at a tile, or a group has arrived.</summary>
public partial class UI_GameScene_Tribe
{
    const float Lifetime = 10, Hovering = 3, VisibleTop = 0.92f, Faded = 0.75f;

    static readonly Dictionary<PingType, Color> Looks = new()
    {
        [PingType.Attack] = Util.HtmlToColor("#EF4D01"), [PingType.YellowNoti] = Util.HtmlToColor("#FED200"), [PingType.Move] = Util.HtmlToColor("#52922B"),
        [PingType.Cancel] = Util.HtmlToColor("#878787"), [PingType.Notice] = Util.HtmlToColor("#FF0000"), [PingType.Arrived] = Util.HtmlToColor("#00FF00"),
    };

    readonly Dictionary<TilePosition, (SceneObject Arrow, Routine Way)> _pingDic = [];

    /// <summary>One for each tile. Without force it comes only for what is out of sight and has none yet.</summary>
    public void StartPingUICo(Vector3 targetPos, PingType pingType, TilePosition tilePos, bool forceShow)
    {
        if (!Object.IsActive || !IsWanted(pingType, tilePos) || Services.TribeInput.mainCamera is not { } camera) return;
        if (!forceShow && (_pingDic.ContainsKey(tilePos) || camera.WorldToView(targetPos) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 })) return;
        RemovePing(tilePos);
        if (PingArrow.Show("TribePingArrow", Object) is not { } arrow) return;
        SetArrowAppearance(pingType, arrow);
        if (StartRoutine(UpdatePing(arrow, targetPos, tilePos)) is { } way) _pingDic[tilePos] = (arrow, way);
    }

    /// <summary>Groups report that they have arrived, watchtowers that a stranger comes, and mates call to land, free or held.</summary>
    static bool IsWanted(PingType pingType, TilePosition at) => pingType switch
    {
        PingType.Arrived => Settings.IsTribeUnitNoti,
        PingType.Notice => Settings.IsTribeStructureNoti,
        _ => Settings.IsTribeNeutralNoti || Services.TribeField.GetTile(at)?.Info.IsOccupied == true,
    };

    static void SetArrowAppearance(PingType pingType, SceneObject arrow)
    {
        var body = arrow.Child(0)!;
        body.Child(0)!.Get<Image>()!.Color = Looks.GetValueOrDefault(pingType, Color.White);
        body.Child(1)!.Get<Image>()!.Sprite = Pictures.Load<Sprite>($"Tribe_Ping_{pingType}");
        arrow.LocalScale = Vector3.One;
    }

    IEnumerator UpdatePing(SceneObject arrow, Vector3 target, TilePosition tilePos)
    {
        var isVisible = false;
        arrow.Get<Button>()!.AddButtonEvent(() =>
        {
            if (isVisible)
            {
                RemovePing(tilePos);
                return;
            }
            SetActiveTribeTouchGuard(true);
            Services.TribeInput.CamFollowTarget(target);
        });
        for (var end = Time.RealNow + Lifetime; Time.RealNow < end;)
        {
            if (Services.TribeInput.mainCamera is { } camera) isVisible = Place(arrow, target, tilePos, camera);
            // The longer ago, the less it matters.
            arrow.LocalScale = new(float.Lerp(Faded, 1, (float)(end - Time.RealNow) / Lifetime));
            yield return null;
        }
        RemovePing(tilePos);
    }

    /// <summary>On its tile, above whatever stands there, or where the edge of the screen is nearest to it.</summary>
    bool Place(SceneObject arrow, Vector3 target, TilePosition tilePos, Camera camera)
    {
        var view = camera.WorldToView(target);
        // What the dock or the chat covers isn't seen either.
        var isVisible = view is { X: > 0 and < 1, Y: < VisibleTop, Z: > 0 } && view.Y * Screen.Height > _chat.Top;
        var goal = camera.WorldToScreen(target);
        // What lies behind the camera is seen upside down.
        if (view.Z < 0) goal = Screen.Size - goal;
        var at = goal;
        if (isVisible)
        {
            if (Services.TribeField.GetTile(tilePos) is { IsEmpty: false }) at = camera.WorldToScreen(target.AddY(Hovering));
            at.Y += PingArrow.Reach * HudGrows.Share * arrow.LocalScale.Y;
        }
        PingArrow.Place(arrow, at, goal, _chat.Top);
        return isVisible;
    }

    void RemovePing(TilePosition tilePos)
    {
        if (!_pingDic.Remove(tilePos, out var ping)) return;
        StopRoutine(ping.Way);
        Pictures.Destroy(ping.Arrow);
    }

    void RemovePings()
    {
        foreach (var tile in _pingDic.Keys.ToList()) RemovePing(tile);
    }
}
