namespace Game;

/// <summary>Fingers in the wasteland: they look around, come closer, and pick tiles and groups.</summary>
public class PostApocalypseInputManager : Component
{
    const float _zoomSpeed = 0.04f, _scrollSpeed = 0.05f, MoveThreshold = 10, StartDistance = 43, StartHeight = 16;

    const int _minX = 1080, _maxX = 1240, _minY = -240, _maxY = -120;

    readonly BoardCamera _view = new(farthest: 90, nearest: 35) { Limits = new(_minX, _minY, _maxX, _maxY) };

    bool _isCamMove, _isMultyTouch;

    /// <summary>No press is under way, or one that belongs to a screen.</summary>
    bool _isUITouch = true;

    Vector2 _firstPos;

    /// <summary>What is moved to look around.</summary>
    public SceneObject MainCamTr
    {
        get => Services.Input.MainCamTr;
        set => Services.Input.MainCamTr = value;
    }

    static UI_GameScene_PostApocalypse Hud => UI.GetSceneUI<UI_GameScene_PostApocalypse>();

    public void SetInput(bool isOn)
    {
        Enabled = isOn;
        Release();
    }

    /// <summary>Begins at the first portal, with the way ahead in sight.</summary>
    public void PlaceCamera()
    {
        if (MainCamTr.Get<Camera>() is not { } camera || Services.postApocalypse.GetPortalTiles() is not [var first, ..]) return;
        camera.Background = PostApocalypseDefine.FieldBGColors[Services.postApocalypseField.ColorType];
        var start = first.Position + new Vector3(0, StartHeight, -StartDistance);
        camera.Object.Position = start with { X = Math.Clamp(start.X, _minX, _maxX), Y = Math.Clamp(start.Y, _minY, _maxY) };
        _view.MoveDepth(start.Z);
        _view.CheckAndKillCamTween();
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
        if (!Input.Held) _view.HandleVelocity();
    }

    void Press()
    {
        _isUITouch = UI.IsUITouch();
        if (_isUITouch) return;
        _firstPos = Input.Position;
        _view.Hold();
    }

    void Release() => (_isCamMove, _isMultyTouch, _isUITouch) = (false, false, true);

    void Move()
    {
        if (!_isCamMove && Vector2.Distance(Input.Position, _firstPos) <= MoveThreshold) return;
        _isCamMove = true;
        _view.Drag(_firstPos - Input.Position, _scrollSpeed);
        _firstPos = Input.Position;
    }

    void Zoom(float apart)
    {
        if (!_isUITouch) _isMultyTouch = true;
        _view.MoveDepth(MainCamTr.Position.Z + apart * _zoomSpeed);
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
        Hud.ShortcutBtn(isClose: true);
    }

    static void HitActionField(IPostApocalypseHitCasting touched)
    {
        if (touched is PostApocalypseUnitGroup { IsMyGroup: false } enemy) Choose(enemy.Place);
        else if (touched is PostApocalypseUnitGroup group)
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
        UI.ShowPopupUI<PostApocalypseTile_Popup>().SetPos(tile);
    }

    // --- Taking the player somewhere

    public void CamFollowTarget(Vector3 target, Action? action = null) => _view.CamFollowTarget(target, () =>
    {
        Hud.SetActiveTouchGuard(false);
        action?.Invoke();
    });
}
