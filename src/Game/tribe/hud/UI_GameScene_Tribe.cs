namespace Game;

/// <summary>The HUD over the tribe map.</summary>
public class UI_GameScene_Tribe : UI_Scene
{
    public void SetAllButtonsActive(bool isActive) { }

    public void SetMyTrophy() { }

    public void CheckWarehouseNoti() { }

    public void CheckBattleMode(int groupCount, bool isButtonClick) { }

    public void RefreshGroupInfo() { }

    public void SetActiveTribeTouchGuard(bool isActive) { }

    public void StartPingUICo(Vector3 targetPos, PingType pingType, TilePosition tilePos, bool forceShow) { }
}
