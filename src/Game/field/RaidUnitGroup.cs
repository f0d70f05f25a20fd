namespace Game;

/// <summary>A group that goes for the boss.</summary>
public class RaidUnitGroup : BattleUnitGroup
{
    protected override (float Behind, float Turn)[] Formation { get; } =
        [(0, 0), (1, -45), (1, 45), (1.5f, 0), (2.5f, -45), (2.5f, 45), (3, 0), (3, -30), (3, 30), (4.5f, 0), (4, -45), (4, 45),
            (5.2f, -18), (5.2f, 18), (5.2f, -36), (5.2f, 36), (6, 0), (6.4f, -25), (6.4f, 25), (7, -10)];

    public void SpawnBattleUnit(int[] unitIds, Vector3 dir, int groupId) => Spawn(groupId, unitIds, dir);

    public override void Arrived()
    {
        IsArrived = true;
        DoAnimGroup("Idle");
        StopRoar();
        Services.Raid.ShowBattleBtn();
        GameObserver.Call(GameObserverType.Game.ON_RAID_ARRIVAL);
    }

    public override void ShowReturnPopup()
    {
        if (Services.Raid.IsBattleSimulation || Me.Map.RaidData is not { GroupId: > 0 }
            || Me.Map.ReturnData.Exists(trip => trip.ReturnType == ReturnType.RAID)) return;
        var popup = UI.ShowPopupUI<UnitGroupReturn_Popup>();
        popup.InitRaid();
        popup.SetTarget(Object);
    }
}
