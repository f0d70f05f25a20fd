using Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

namespace Game;

/// <summary>
/// One hexagon of the loaded field: who holds it, in which colour it shows, and who stands on it. There are ten thousand, so
/// none of them is an object of the scene; <see cref="TribeBoard"/> draws them all.
/// </summary>
public sealed partial class TribeTile(TileInfo info, Vector3 position) : ITribeHitCasting
{
    const float PulseSeconds = 0.5f, FlashSeconds = 0.2f;

    static readonly Color Struck = new(0.5568628f, 0.39215687f, 0.25490198f);

    /// <summary>What it shows when nothing highlights it.</summary>
    Color _defaultColor;
    Tween? _colorTween, _flash;

    public TileInfo Info => info;

    public TilePosition Pos => info.Pos;

    /// <summary>Its middle, in the world.</summary>
    public Vector3 Position => position;

    /// <summary>The boss lies on it or beside it.</summary>
    public bool IsBoss { get; private set; }

    /// <summary>The tint of the season, before the board lays its light over it.</summary>
    public Color Color { get; private set; }

    public int CastOrder => 1000;

    public bool IsMyTile => info.IsOccupied && info.OccupyingTribeID == Services.Tribe.Data?.Id;

    /// <summary>Without a tribe every held tile is one.</summary>
    public bool IsEnemyTile => info.IsOccupied && info.OccupyingTribeID != Me.TribeId;

    /// <summary>The place in the palette of the season.</summary>
    public TileTint Tint =>
        IsBoss ? TileTint.Boss
        : IsMyTile ? TileTint.Mine
        : IsEnemyTile ? TileTint.Enemy
        : GroundTint;

    /// <summary>Whoever holds it.</summary>
    TileTint GroundTint =>
        info.IsSafeZone() ? TileTint.Safe
        : info.IsBuildable() ? info.TileState == TileState.Sand ? TileTint.Sand : TileTint.Free
        : info.TileState switch
        {
            TileState.Grass => TileTint.WildGrass,
            TileState.Sand => TileTint.WildSand,
            TileState.Tree or TileState.Stone => TileTint.Scenery,
            TileState.TempleStone => TileTint.Temple,
            TileState.Water => TileTint.Water,
            _ => TileTint.Free,
        };

    public Color GetTilecColor() => TribeDefine.CurrentPalette[(int)Tint];

    /// <summary>For good: from now on this is its own colour.</summary>
    public void SetTileColor()
    {
        StopTweens();
        Show(_defaultColor = GetTilecColor());
    }

    /// <summary>Another tribe looks at it. While it is chosen, it shows so afterwards.</summary>
    public void UpdateTileColor()
    {
        _defaultColor = GetTilecColor();
        Show(_colorTween == null ? _defaultColor : Color);
    }

    /// <summary>Another ground, painted here. The server knows nothing of it.</summary>
    public void SetTileState(TileState state, TileFlag flag)
    {
        if ((info.TileState, info.Flag) == (state, flag)) return;
        (info.TileState, info.Flag) = (state, flag);
        SetTileColorEditor(TribeDefine.CurrentPalette);
        TribeScenery.CreateObstacle(this);
    }

    /// <summary>Whoever paints wants to see the ground, also where somebody holds the land.</summary>
    void SetTileColorEditor(IReadOnlyList<System.Drawing.Color> palette)
    {
        StopTweens();
        Show(_defaultColor = palette[(int)GroundTint]);
    }

    public void SetBoss(bool isBoss)
    {
        IsBoss = isBoss;
        SetTileColor();
    }

    void Show(Color color)
    {
        Color = color;
        Services.TribeField.Board?.Repaint(this);
    }

    /// <summary>Chosen: it breathes toward white.</summary>
    public void SelectTileColor()
    {
        StopTweens();
        var from = Color;
        _colorTween = Tweens.Value(Services.TribeField, PulseSeconds, t => Show(Color.Lerp(from, TribeDefine.TribeTileColorForest[(int)TileTint.Chosen], t)))
            .Ease(Ease.OutCubic).Loops(-1, thereAndBack: true);
        Services.TribeField.Board?.ShowReach(Pos, Structure?.Range ?? 0);
    }

    public void UnSelectedTile()
    {
        StopTweens();
        Show(_defaultColor);
        Services.TribeField.Board?.ShowReach(Pos, 0);
    }

    /// <summary>Something has landed on it.</summary>
    public void HitTile()
    {
        if (_colorTween != null) return;
        _flash?.Kill();
        _flash = Tweens.Value(Services.TribeField, FlashSeconds, t => Show(Color.Lerp(_defaultColor, Struck, t))).Ease(Ease.OutCubic)
            .Loops(2, thereAndBack: true);
    }

    void StopTweens()
    {
        _colorTween?.Kill();
        _flash?.Kill();
        _colorTween = _flash = null;
    }

    /// <summary>Somebody has taken it, or nobody holds it any more.</summary>
    public void UpdateTile(TileUpdateMessage message)
    {
        info.OccupyingTribeID = message.OccupyingTribeID;
        if (info.IsOccupied && IsNearCamera) Managers.Global.Sound.Play("Occupy");
        SetTileColor();
        ActiveFireParticleTile();
    }

    /// <summary>A structure burns as long as nobody holds the land below it.</summary>
    public void ActiveFireParticleTile()
    {
        if (!info.IsOccupied && Services.TribeBuild.IsStructureOnTileExcludingBase(Pos)) Services.TribeBuild.InstantiateFireParticle(this);
        else Services.TribeBuild.RemoveFireParticle(Pos);
    }

    bool IsNearCamera => Util.InCameraTransform(position);
}

/// <summary>Colours of a season by what they are for; their order is that of the palettes.</summary>
public enum TileTint
{
    Free, Sand, Scenery, Water, Safe, Enemy, Mine, Chosen, WildGrass, WildSand, Temple, Boss,
}
