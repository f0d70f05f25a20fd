namespace Game;

/// <summary>Sends groups with one stroke that begins on the tile: up for all of them, down for the nearest.</summary>
public class UnitGroupControl : BubblePopup, IAboutTile
{
    /// <summary>So far the finger has to go, in pixels.</summary>
    const float verticalThreshold = 50;

    public new enum Images { MoveAll, MoveOne }

    // Lit when the finger has gone far enough.
    public Sprite? UpActiveImg { get; set; }
    public Sprite? UpInActiveImg { get; set; }
    public Sprite? DownActiveImg { get; set; }
    public Sprite? DownInActiveImg { get; set; }

    Vector2 initialTouchPosition;
    int _armed;

    Vector2 currentDelta => Input.Position - initialTouchPosition;

    public TribeTile Tile { get; private set; } = null!;

    protected override float Above => 0;

    protected override (float Left, float Right) Sides => (200, 200);

    /// <summary>The finger is down already.</summary>
    public override void Init()
    {
        base.Init();
        initialTouchPosition = Input.Position;
    }

    public void SetPos(TribeTile tile)
    {
        Tile = tile;
        PlaceOver(tile.Position);
        Arm(0);
    }

    protected override void OnUpdate()
    {
        if (Input.Down) initialTouchPosition = Input.Position;
        if (Input.Held) Follow(currentDelta.Y);
        else Release();
    }

    void Follow(float way)
    {
        var armed = MathF.Abs(way) < verticalThreshold ? 0 : MathF.Sign(way);
        if (armed == _armed) return;
        Arm(armed);
        GetImage(BubblePopup.Images.BG).Object.ScaleTo(armed == 0 ? 1 : 1.1f, 0.1f).Ease(Ease.OutCubic).Real();
    }

    void Arm(int armed)
    {
        _armed = armed;
        GetImage(Images.MoveAll).Sprite = armed > 0 ? UpActiveImg : UpInActiveImg;
        GetImage(Images.MoveOne).Sprite = armed < 0 ? DownActiveImg : DownInActiveImg;
    }

    void Release()
    {
        ClosePopupUI();
        if (_armed > 0) Services.TribeGroup.MoveAllGroups(Tile);
        else if (_armed < 0) Services.TribeGroup.MoveClosestGroup(Tile);
        Tile.UnSelectedTile();
    }
}
