namespace Game;

/// <summary>Fingers in the wasteland: they look around, come closer, and pick tiles and groups.</summary>
public class PostApocalypseInputManager : Component
{
    const float _zoomSpeed = 0.04f, _drag = 4, _scrollSpeed = 0.05f, SwingOut = 15, MoveThreshold = 10, FollowDistance = 45, StartDistance = 43;

    /// <summary>The ground rises by so much for each unit that it goes back; how far away the camera can be, and how near.</summary>
    const float Slope = 1.192f, Farthest = 90, Nearest = 35;

    static readonly Box _limits = new(1080, -240, 1240, -120);

    bool _isCamMove, _isMultyTouch;

    /// <summary>No press is under way, or one that belongs to a screen.</summary>
    bool _isUITouch = true;

    Vector2 _firstPos;
    Vector3 _velocity;
    Tween? _fieldCamTw;

    /// <summary>What is moved to look around.</summary>
    public SceneObject MainCamTr
    {
        get => Services.Input.MainCamTr;
        set => Services.Input.MainCamTr = value;
    }

    static UI_GameScene_PostApocalypse? Hud => UI.GetSceneUI<UI_GameScene_PostApocalypse>();

    /// <summary>Makes a drag over the same share of the screen the same way on the board.</summary>
    static float Offset => 2778 / Screen.Height;

    public void SetInput(bool isOn)
    {
        Enabled = isOn;
        Release();
    }

    /// <summary>Begins at the first portal.</summary>
    public void PlaceCamera()
    {
        if (MainCamTr.Get<Camera>() is not { } camera || Services.postApocalypse.GetPortalTiles() is not [var first, ..]) return;
        camera.Background = PostApocalypseDefine.FieldBGColors[0];
        camera.Object.Position = Within(first.Position + new Vector3(0, 6, -StartDistance));
        _velocity = default;
    }

    static Vector3 Within(Vector3 at)
    {
        var (x, y) = (Math.Clamp(at.X, _limits.Min.X, _limits.Max.X), Math.Clamp(at.Y, _limits.Min.Y, _limits.Max.Y));
        return new(x, y, Math.Clamp(at.Z, y / Slope - Farthest, y / Slope - Nearest));
    }

    protected override void OnUpdate()
    {
        if (Services.postApocalypse.stageEnd || Services.Game.PlayType != Define.PlayType.PostApocalypse) return;
        if (Input.Down) Press();
        else if (Input.Held && !_isUITouch && !_isMultyTouch) Move();
        if (Input.Pinch != 0 && !UI.IsUITouch()) Zoom(Input.Pinch);
        if (Input.Up)
        {
            var isTap = !_isUITouch && !_isCamMove && !_isMultyTouch && !UI.IsUITouch();
            Release();
            if (isTap) Tap();
        }
        if (!Input.Held) Glide();
    }

    void Press()
    {
        _isUITouch = UI.IsUITouch();
        if (!_isUITouch) (_firstPos, _velocity) = (Input.Position, default);
    }

    void Release() => (_isCamMove, _isMultyTouch, _isUITouch) = (false, false, true);

    void Move()
    {
        if (!_isCamMove && Vector2.Distance(Input.Position, _firstPos) <= MoveThreshold) return;
        _isCamMove = true;
        _fieldCamTw?.Kill();
        var way = (_firstPos - Input.Position) * (_scrollSpeed * Offset);
        _firstPos = Input.Position;
        var (at, step) = (MainCamTr.Position, PostApocalypseDefine.MoveOffSet * new Vector3(way.X, way.Y, way.Y));
        if (at.X + step.X < _limits.Min.X || at.X + step.X > _limits.Max.X) step.X = 0;
        if (at.Y + step.Y < _limits.Min.Y || at.Y + step.Y > _limits.Max.Y) step.Y = step.Z = 0;
        _velocity = step * Offset * SwingOut;
        MainCamTr.Position = at + step;
    }

    void Zoom(float apart)
    {
        if (!_isUITouch) _isMultyTouch = true;
        var at = MainCamTr.Position;
        MainCamTr.Position = at with { Z = Math.Clamp(at.Z + apart * _zoomSpeed, at.Y / Slope - Farthest, at.Y / Slope - Nearest) };
    }

    /// <summary>The board goes on a little when the finger has left it.</summary>
    void Glide()
    {
        if (_velocity.Length() <= 0.1f) return;
        _velocity *= 1 - Math.Clamp(_drag * Time.Delta, 0, 1);
        var next = MainCamTr.Position + _velocity * Time.Delta;
        if (_limits.Contains(new(next.X, next.Y))) MainCamTr.Position = next;
        else _velocity = default;
    }

    // --- What a touch means

    static void Tap()
    {
        var touched = Picking.All(Input.Position).Select(hit => hit.Object.Get<PostApocalypseUnitGroup>() as IPostApocalypseHitCasting)
            .Append(Services.postApocalypseField.GetTileAt(Input.Position)).OfType<IPostApocalypseHitCasting>().MaxBy(hit => hit.CastOrder);
        if (touched != null)
        {
            Managers.Global.Sound.Play("button click", 0.8f);
            HitActionField(touched);
        }
        Hud?.ShortcutBtn(isClose: true);
    }

    static void HitActionField(IPostApocalypseHitCasting touched)
    {
        if (touched is PostApocalypseUnitGroup group)
        {
            if (!group.IsLastTile) group.ShowUnitGroup();
        }
        else if (touched is PostApocalypseTile tile && tile.TileState != PostApocalypseDefine.TileState.Impassable) Choose(tile);
    }

    static void Choose(PostApocalypseTile tile)
    {
        Services.postApocalypseField.SelectTile?.UnSelectedTile();
        Services.postApocalypseField.SelectTile = tile;
        tile.SelectTileColor();
        UI.ShowPopupUI<PostApocalypseTile_Popup>()?.SetPos(tile);
    }

    // --- Taking the player somewhere

    public void CamFollowTarget(Vector3 target, Action? action = null)
    {
        _velocity = default;
        _fieldCamTw?.Kill();
        _fieldCamTw = MainCamTr.MoveTo(target - new Vector3(0, 0, FollowDistance), 0.2f).Ease(Ease.InSine).OnComplete(() =>
        {
            Hud?.SetActiveTouchGuard(false);
            action?.Invoke();
        });
    }
}
