using Zorvik.Tribe.Battle.Shared.Models.Unions;
using Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

namespace Game;

/// <summary>Groups come, walk, fight and go.</summary>
public partial class TribeBattleReceiver
{
    void OnGroups()
    {
        On<SpawnMessage>(m => Spawn(m.EntityData!, m.UnitGroupData, m.StatusComponentData, m.RuneComponentData));
        On<SpawnNPCMessage>(m => Spawn(m.EntityData!, m.NPCUnitGroupData, m.StatusComponentData, m.RuneComponentData));
        On<SpawnDefenceMessage>(SpawnDefence);
        On<MovementMessage>(m => Move(m.Message!));
        On<StopMovementMessage>(m => NeedGroup(m.Message!.EntityId).RefreshPath(m.Message.Path));
        On<TeleportMessage>(m => Groups.TeleportGroup(m.TargetEntityId, m.Position));
        On<BuffUpdateMessage>(m => Groups.GetTribeUnitGroup(m.TargetEntityId)?.TakeBuffs(m.RuneBuffInfos, m.TowerBuffInfos, m.VipBuffs, m.HpAdjust));
        On<BattleUpdateMessage>(m => Fight(m.CombatComponentData ?? []));
        On<BattleDamageMessage>(m => Services.TribeBattle.ApplyDamage(m));
        On<RuneActiveMessage>(m => RuneEffects.OnRuneActive(m.RuneEffectInfo!));
        On<RemoveEntityMessage>(m => Remove(m.EntityId));
    }

    // --- Coming

    static void Spawn(EntityData entity, ComponentData? kind, StatusComponentData? status, RuneComponentData? runes)
    {
        if (Groups.SpawnTribeUnitGroup(entity, kind, status, runes) is not { IsMyGroup: true } group) return;
        foreach (var id in group.UnitGroupComponentData?.UnitIds ?? [])
        {
            // A record that was asked for just now may know it already.
            if (!Me.UserField.UnitGroupIds.Contains(id)) Me.UserField.UnitGroupIds.Add(id);
            Services.Unit.GetUnit(id)?.RefreshState(spriteCheck: true);
        }
        if (UI.TribeUnitSetting is { IsSupport: false } placing) placing.StartAnew();
        Managers.Global.Sound.Play("Spawn", 0.3f);
    }

    /// <summary>
    /// Creatures that defend a base no longer live at home. The server knows who they are, and how many bases of mates are
    /// guarded.
    /// </summary>
    static void SpawnDefence(SpawnDefenceMessage message)
    {
        var guard = Groups.SpawnTribeUnitGroup(message.EntityData!, message.DefenceUnitGroupData, message.StatusComponentData, message.RuneComponentData);
        if (guard is not { IsMyGroup: true }) return;
        Managers.Global.Sound.Play("Spawn", 0.3f);
        Services.Game.SyncUserField();
        UI.TribeUnitSetting?.ClosePopup();
    }

    // --- On the way

    static void Move(MovementInfo step)
    {
        if (!Groups.TryGetTribeUnitGroup(step.EntityId, out var group)) return;
        var here = Field.GetTile(step.CurrentTilePos);
        group.EntityData.Position = step.CurrentTilePos;
        switch (step.MovementEventType)
        {
            case MovementEventType.StartMoving:
                group.SetPath(step.Path);
                here?.SetTileGroupPos();
                break;
            case MovementEventType.ChangingTile:
                group.EntityData.Position = step.NextTilePos;
                if (group.CurTile?.IsBattleTile == true) group.BattleReady();
                break;
            case MovementEventType.OnTileCenter:
                group.MoveToNextTile(step);
                if (group.TargetTile is { } next) group.SetUnitsRotation(next.Position);
                OnChangeTile.Raise(hear => hear(group.Id));
                break;
            case MovementEventType.FinishedMoving when here?.IsBattleTile != true:
                Arrive(group, step.TargetTilePos);
                here?.SetTileGroupPos();
                break;
        }
    }

    static void Arrive(TribeUnitGroup group, TilePosition goal)
    {
        group.ResetUnit();
        if (!group.IsMyGroup) return;
        OnChangeTile.Raise(hear => hear(group.Id));
        OnFinishedMoving.Raise(hear => hear(goal));
        if (Field.GetTile(goal) is { } tile) Hud.StartPingUICo(tile.Position, PingType.Arrived, goal, forceShow: false);
    }

    // --- Fights

    static void Fight(List<ComponentData> records)
    {
        switch (records)
        {
            case [CombatIntervalBasedComponentData siege] when Groups.TryGetTribeUnitGroup(siege.EntityId, out var group):
                group.CombatIntervalBasedComponentData = siege;
                if (!siege.IsTasking) break;
                group.ResetUnit();
                group.CurTile?.SetAttackPos();
                group.CurTile?.TryPlayStructureAttackStartSound(0.5f);
                break;
            case [CombatTurnBasedComponentData duel] when Groups.TryGetTribeUnitGroup(duel.EntityId, out var group):
                group.CombatTurnBasedComponentData = duel;
                OnFinishedBattle.Raise(hear => hear());
                if (group.IsDefender) group.BattleReady();
                break;
            case [var one, var two] when Groups.TryGetTribeUnitGroup(one.EntityId, out var first) && Groups.TryGetTribeUnitGroup(two.EntityId, out var second):
                first.CombatTurnBasedComponentData = one as CombatTurnBasedComponentData;
                second.CombatTurnBasedComponentData = two as CombatTurnBasedComponentData;
                if (first.CombatTurnBasedComponentData is { Turns: 0, IsTasking: true }) first.CurTile?.StartDuel(first, second);
                break;
        }
    }

    // --- Going

    static void Remove(int id)
    {
        if (Groups.TryGetTribeUnitGroup(id, out var group))
        {
            RemoveGroup(group);
            if (group.IsDefender) return;
        }
        if (Build.FindStructureById<TribeEntity>(id) is not { } thing) return;
        Build.DestroyStructureByEntityId(id);
        thing.CurTile?.SetTileGroupPos();
        if (thing is not Warehouse { IsMyTribe: true }) return;
        if (UI.IsShowPopup<WarehousePanel_Popup>()) UI.CloseAllPopupUI();
        Hud.CheckWarehouseNoti();
    }

    /// <summary>The player's creatures come home as the server says they are.</summary>
    static void RemoveGroup(TribeUnitGroup group)
    {
        Groups.DestroyUnitGroup(group);
        // Sent home or fallen: the server knows which.
        if (group is { IsMyGroup: true, IsDefender: true }) Services.Game.SyncUserField();
        if (group.UnitGroupComponentData?.UnitIds is not { } ids || !group.IsMyGroup) return;
        foreach (var id in ids)
        {
            Me.UserField.UnitGroupIds.Remove(id);
            Services.Unit.GetUnit(id)?.RefreshState(spriteCheck: true);
        }
        Api.SyncFieldCharacters([.. ids]).OnResult((ok, _) =>
        {
            if (ok) Managers.Game?.Unit.RefreshUnitState();
        });
        TribeGroupManager.TellHud(group.Id);
    }
}
