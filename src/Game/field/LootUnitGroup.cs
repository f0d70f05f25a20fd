namespace Game;

/// <summary>A group that loots. On its way out a ticket brings it to its goal at once.</summary>
public class LootUnitGroup : BattleUnitGroup
{
    const float TicketScale = 1.2f, TicketSeconds = 0.5f;

    static readonly Vector3 _overhead = new(0, 1.15f, 0);

    SceneObject? _fastMoveTicketBox, _fastMoveTicketIcon;
    Label? _fastMoveTicketCountText;

    public int TargetLootPointIndex { get; set; } = -1;

    protected override (float Behind, float Turn)[] Formation { get; } =
        [(0, 0), (1, -45), (1, 45), (2, 0), (2, -45), (2, 45), (3, -18), (3, 18), (3, -52), (3, 52)];

    static int Tickets => Me.GetItem(Define.ItemType.LootFastMoveTicket);

    public void SpawnBattleUnit(int groupId, Vector3 dir, bool isReturn)
    {
        Spawn(groupId, Me.GetGroupUnits(groupId) ?? [], dir);
        _fastMoveTicketBox = FindChild("FastMoveTicketBox");
        _fastMoveTicketIcon = FindChild("FastMoveTicketIcon");
        _fastMoveTicketCountText = FindChild<Label>("FastMoveTicketCountText");
        if (isReturn) CloseTicketBox();
        else StartTicketTween();
    }

    public override void Arrived()
    {
        IsArrived = true;
        DoAnimGroup("Idle");
        Services.Loot.ShowBattleBtn(TargetLootPointIndex);
        CloseTicketBox();
        GameObserver.Call(GameObserverType.Game.ON_LOOT_ARRIVAL, Me.GetUnit(UnitIds.FirstOrDefault())?.Name ?? "");
    }

    public override void ShowReturnPopup()
    {
        if (Me.Map.LootingData.Find(loot => loot.GroupId == GroupId) is not { } info || Services.Loot.IsBattleSimulation(info.LootPointIndex)) return;
        if (Me.Map.ReturnData.Exists(trip => trip.GroupId == GroupId)) return;
        var popup = UI.ShowPopupUI<UnitGroupReturn_Popup>();
        popup.InitLoot(info);
        popup.SetTarget(Object);
    }

    /// <summary>Whoever walks first carries it home.</summary>
    public void TakeEgg((Vector3 Place, Sprite? Picture) egg)
    {
        if (Fighters.FirstOrDefault() is { } leader) FieldSpoils.Show(this, egg.Place, leader.Object.LocalPosition + _overhead, egg.Picture);
    }

    // --- The ticket over the group

    public void StartTicketTween()
    {
        if (_fastMoveTicketBox == null || _fastMoveTicketIcon == null) return;
        if (Tickets < 1)
        {
            CloseTicketBox();
            return;
        }
        _fastMoveTicketBox.Active = true;
        StillTicket();
        _fastMoveTicketIcon.ScaleTo(TicketScale, TicketSeconds).Ease(Ease.InOutSine).Loops(-1, thereAndBack: true);
        RefreshItemCount();
        this.SetListener(GameObserverType.Data.Inventory, RefreshItemCount);
    }

    public void RefreshItemCount()
    {
        if (Tickets < 1) CloseTicketBox();
        else _fastMoveTicketCountText?.Text = $"({Tickets})";
    }

    public void CloseTicketBox()
    {
        if (_fastMoveTicketBox == null || _fastMoveTicketIcon == null) return;
        _fastMoveTicketBox.Active = false;
        StillTicket();
        this.RemoveListener(GameObserverType.Data.Inventory);
    }

    void StillTicket()
    {
        Tweens.Kill(_fastMoveTicketIcon!);
        _fastMoveTicketIcon!.LocalScale = Vector3.One;
    }
}
