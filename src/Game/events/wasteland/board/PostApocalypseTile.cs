using static Game.PostApocalypseDefine;
using TileState = Game.PostApocalypseDefine.TileState;

namespace Game;

/// <summary>What a tap on the board can mean; of several the highest counts.</summary>
public interface IPostApocalypseHitCasting
{
    int CastOrder { get; }
}

/// <summary>
/// One hexagon of a stage: its ground, what stands on it, and who. There are 900, so none is an object of the scene;
/// <see cref="PostApocalypseBoard"/> draws them all.
/// </summary>
public sealed partial class PostApocalypseTile(PostApocalypseTileInfo info, int colorIndex, Vector3 position, int colorType) : IPostApocalypseHitCasting
{
    const float PulseSeconds = 0.5f, FlashSeconds = 0.2f;

    static readonly Color Struck = new(142 / 255f, 100 / 255f, 65 / 255f);

    Color _defaultColor = PaletteOf(colorType)[colorIndex];
    Tween? _colorTween, _flash;

    public PostApocalypseTileInfo Info => info;

    public (int X, int Y) Pos => info.Pos;

    public int ColorIndex => colorIndex;

    /// <summary>The boss strikes here.</summary>
    public bool IsRuled { get; private set; }

    /// <summary>Its middle, in the world.</summary>
    public Vector3 Position => position;

    public TileState TileState => Info.state;

    /// <summary>What it shows at this moment.</summary>
    public Color Color { get; private set; } = PaletteOf(colorType)[colorIndex];

    public int CastOrder => 1000;

    public PostApocalypseStructure? currentStructure { get; set; }

    public PostApocalypseBoss? boss { get; set; }

    public PostApocalypsePortal? Portal { get; set; }

    static PostApocalypseManager Stage => Services.postApocalypse;

    static PostApocalypseFieldManager Field => Services.postApocalypseField;

    /// <summary>Fights and colours end with the board that they belong to.</summary>
    static PostApocalypseBoard Board => Field.Board!;

    public bool IsNearCamera => Util.InCameraTransform(position);

    /// <summary>For good: from now on this is the colour of the boss's land.</summary>
    public void SetTileDefaultColor(Color color) => (Color, _defaultColor, IsRuled) = (color, color, true);

    /// <summary>Chosen: it breathes toward white.</summary>
    public void SelectTileColor()
    {
        StopTweens();
        _colorTween = Tweens.Value(Board, PulseSeconds, t => Color = Color.Lerp(RestingColor, TileColor[7], t)).Ease(Ease.OutCubic)
            .Loops(-1, thereAndBack: true);
    }

    public void UnSelectedTile()
    {
        StopTweens();
        Color = RestingColor;
    }

    /// <summary>Something has landed on it.</summary>
    public void HitTile()
    {
        if (_colorTween != null || !IsVisibleTile) return;
        _flash?.Kill();
        _flash = Tweens.Value(Board, FlashSeconds, t => Color = Color.Lerp(_defaultColor, Struck, t)).Ease(Ease.OutCubic).Loops(2, thereAndBack: true);
    }

    void StopTweens()
    {
        _colorTween?.Kill();
        _flash?.Kill();
        _colorTween = _flash = null;
    }

    /// <summary>The structure has fallen; the walls beside it look around.</summary>
    public void DestroyStructure()
    {
        Pictures.Destroy(currentStructure?.Object);
        currentStructure = null;
        Stage.CheckWallBridege(this);
    }
}
