namespace Game;

/// <summary>
/// A bubble over something on the field that tells what a trip there brings. Its button takes the camera there and opens the
/// screen on which a group is put together.
/// </summary>
public abstract class FieldInfo_Popup : UI_Popup
{
    /// <summary>How near the middle of the bubble may come to the edges.</summary>
    const float Side = 300, Edge = 350;

    /// <summary>The tip follows its target as far as the bubble is straight.</summary>
    const float TipReach = 220;

    public enum Buttons { BGExitBtn }
    public enum Images { BG }

    float _width, _height;

    /// <summary>HUD units in a pixel.</summary>
    float _offset;
    Action? _timer;

    /// <summary>The middle of the bubble lies so far above its target.</summary>
    protected virtual float Above => 400;

    public override void Init()
    {
        base.Init();
        var hud = UI.GetSceneUI<UI_GameScene_Home>()!.Object.Rect!;
        (_width, _height, _offset) = (hud.Width, hud.Height, hud.Width / Screen.Size.X);
        ShowBubble(true);
    }

    void ShowBubble(bool isShown) => GetButton(Buttons.BGExitBtn).Object.Active = GetImage(Images.BG).Object.Active = isShown;

    protected void PlaceOver(SceneObject target)
    {
        var at = (Camera.Main?.WorldToScreen(target.Position) ?? Screen.Size / 2) * _offset;
        var place = new Vector2(Within(at.X, Side, _width), Within(at.Y + Above, Edge, _height));
        GetImage(Images.BG).Object.Rect!.AnchoredPosition = place;
        if (Object.FindChild("Tail")?.Rect is { } tail) tail.AnchoredPosition = tail.AnchoredPosition with { X = Math.Clamp(at.X - place.X, -TipReach, TipReach) };
    }

    static float Within(float value, float margin, float length) => value > length - margin ? length - margin : Math.Max(value, margin);

    /// <summary>Counts down until the popup closes; without a wait there is no countdown.</summary>
    protected void ShowCoolTime(Label text, bool isWaiting, Func<int> seconds)
    {
        StopTimer();
        text.Object.Active = isWaiting;
        if (!isWaiting) return;
        _timer = () => text.Text = Util.ToTimerTextFormat(seconds());
        _timer();
        Services.Game.AddTimerListener(_timer);
    }

    void StopTimer()
    {
        if (_timer is { } timer) Services.Game.RemoveTimerListener(timer);
        _timer = null;
    }

    public override void Reset() => StopTimer();

    /// <summary>Nothing of it is seen while the camera flies; what arrives closes it.</summary>
    protected void Leave(Action<Action> fly, Action open)
    {
        ShowBubble(false);
        fly(() =>
        {
            if (!IsAlive) return;
            UI.ClosePopupUI(this);
            UI.FieldHud?.OnOffSideUI(false);
            open();
        });
    }
}
