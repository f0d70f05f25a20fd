namespace Game;

/// <summary>What the field shows from how far: grass, plain tiles, or the world map of all fields.</summary>
public partial class TribeFieldManager
{
    public WideMap? WideMap { get; private set; }

    public void ActivateWideMap()
    {
        if (WideMap != null) return;
        WideMap = Pictures.Instantiate(nameof(Game.WideMap), _world)?.Get<WideMap>();
        WideMap?.Init();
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
