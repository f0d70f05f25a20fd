using TileState = Game.PostApocalypseDefine.TileState;

namespace Game;

/// <summary>
/// A tile that nobody watches can lie in the dark, with all that is on it. Portals and safe ground never do, nor does any tile
/// of a map without a fog.
/// </summary>
public sealed partial class PostApocalypseTile
{
    const float Dusk = 0.2f, DawnSeconds = 1;

    static readonly Color _invisibleColor = new(32 / 255f, 30 / 255f, 24 / 255f);

    /// <summary>What grows here, as it looks by daylight.</summary>
    readonly Dictionary<SpriteView, Color> NeutralSet = [];

    /// <summary>How many watch it.</summary>
    int _visibleCount;

    public bool _useVision { get; set; }

    public bool IsVisibleTile { get; private set; } = true;

    /// <summary>A tree or a rock that is in the way.</summary>
    public SceneObject? Obstacle { get; set; }

    Color RestingColor => IsVisibleTile ? _defaultColor : _invisibleColor;

    /// <summary>Somebody has come near.</summary>
    public void VisibleTile()
    {
        if (!_useVision || ++_visibleCount > 1 || IsVisibleTile) return;
        IsVisibleTile = true;
        StopTweens();
        _flash = Tweens.Value(Board, DawnSeconds, t => Color = Color.Lerp(_invisibleColor, _defaultColor, t)).Ease(Ease.OutCubic);
        if (TileState == TileState.Impassable) Visible_Neutral();
        else ShowThings();
    }

    /// <summary>One of those who watched has gone.</summary>
    public void InVisibleTile()
    {
        if (!_useVision) return;
        var isWatched = _visibleCount > 1;
        _visibleCount = Math.Max(0, _visibleCount - 1);
        if (!isWatched && IsVisibleTile) ForceInvisibleTile();
    }

    /// <summary>Whoever watches it.</summary>
    public void ForceInvisibleTile()
    {
        if (!_useVision || TileState is TileState.Portal or TileState.Safety) return;
        IsVisibleTile = false;
        UnSelectedTile();
        if (TileState == TileState.Impassable) InVisible_Neutral();
        else ShowThings();
    }

    void ShowThings()
    {
        foreach (var group in CurUnitGroupInfoList) group.ActiveGroup(IsVisibleTile);
        currentStructure?.Object.Active = IsVisibleTile;
        boss?.Object.Active = IsVisibleTile;
    }

    void Visible_Neutral()
    {
        foreach (var (sprite, color) in NeutralSet) sprite.Color = color;
    }

    void InVisible_Neutral()
    {
        if (NeutralSet.Count == 0 && Obstacle != null)
            foreach (var sprite in Obstacle.GetAllInChildren<SpriteView>()) NeutralSet[sprite] = sprite.Color;
        foreach (var (sprite, color) in NeutralSet) sprite.Color = Color.Lerp(Color.Black, color, Dusk);
    }
}
