namespace Game;

/// <summary>The world map of fields, which appears when the camera is far enough.</summary>
public partial class TribeFieldManager
{
    public WideMap? WideMap { get; private set; }

    public void ActivateWideMap()
    {
        if (WideMap != null) return;
        WideMap = Pictures.Instantiate(nameof(Game.WideMap), _world)?.Get<WideMap>();
        WideMap?.Init();
    }

    public void DeactivateWideMap()
    {
        if (WideMap != null) Pictures.Destroy(WideMap.Object);
        WideMap = null;
        Board?.Veil = 0;
    }
}
