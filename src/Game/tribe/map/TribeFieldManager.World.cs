namespace Game;

/// <summary>What the field shows from how far: grass, plain tiles, or the world map of all fields.</summary>
public partial class TribeFieldManager
{
    public WideMap? WideMap { get; private set; }

    public void ActivateWideMap()
    {
        if (WideMap != null) return;
        WideMap = Pictures.Instantiate(nameof(Game.WideMap), _world)?.Get<WideMap>();
        if (WideMap == null) return;
        // A board begins where its field lies; a picture of one has its middle there.
        const int last = PositionExtension.Size - 1;
        WideMap.Object.LocalPosition = new((GetTilePosition(new(0, 0)) + GetTilePosition(new(last, last))) / 2, 0);
        WideMap.Init();
    }

    /// <summary>It fades in over the board as the camera rises.</summary>
    public void UpdateWideMapAlpha(float alpha)
    {
        if (WideMap == null) return;
        alpha = Math.Clamp(alpha, 0, 1);
        WideMap.SetAlpha(alpha);
        Board?.Veil = alpha;
    }

    /// <summary>From afar lines and grass would flicker, and borders have to be wider.</summary>
    public void SwitchToLowResolutionTiles()
    {
        Board?.IsSimple = true;
        Board?.IsClose = false;
    }

    public void SwitchToHighResolutionTiles(bool hasGrass)
    {
        Board?.IsSimple = false;
        Board?.IsClose = hasGrass;
    }

    public void DeactivateWideMap()
    {
        if (WideMap != null) Pictures.Destroy(WideMap.Object);
        WideMap = null;
        Board?.Veil = 0;
    }
}
