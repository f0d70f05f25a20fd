using System.Collections;

namespace Game;

/// <summary>An arrow at the edge of the screen that leads to something at home.</summary>
public partial class UI_GameScene_Home
{
    const float Above = 3.8f, VisibleTop = 0.92f;

    static readonly Vector3 ViewFrom = new(0, 4, -25);

    readonly Dictionary<HomePingType, SceneObject> _pingDic = [];

    Rect Goals => field ??= Part("Goals").Rect!;

    public void StartHomePingCo(SceneObject target, HomePingType type, Func<bool> isAvailable)
    {
        if (Object.IsActive && !_pingDic.ContainsKey(type) && isAvailable()) StartRoutine(UpdateHomePing(target, type, isAvailable));
    }

    IEnumerator UpdateHomePing(SceneObject target, HomePingType type, Func<bool> isAvailable)
    {
        if (PingArrow.Show("HomePingArrow", Object) is not { } arrow) yield break;
        _pingDic[type] = arrow;
        var picture = arrow.Child(0)!.Child(1)!.Get<Image>()!;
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
        var goal = camera.WorldToScreen(target.Position);
        var isVisible = goal / Screen.Size is { X: > 0 and < 1, Y: > 0 and < VisibleTop };
        var at = isVisible ? camera.WorldToScreen(target.Position.AddY(Above)) : goal;
        // In a narrow window the goals lie above the chat.
        PingArrow.Place(arrow, at, goal, Math.Max(_chat.Top, (Goals.AnchoredPosition.Y + Goals.Height) * HudGrows.Share));
    }

    void RemovePings()
    {
        foreach (var arrow in _pingDic.Values) arrow.Destroy();
        _pingDic.Clear();
    }
}
