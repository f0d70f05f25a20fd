using Zorvik.Tribe.Battle.Shared.Models.Unions;
using Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

namespace Game;

/// <summary>Bases, buildings, places to gather and bosses.</summary>
public partial class TribeBattleReceiver
{
    void OnStructures()
    {
        On<BuildMessage>(BuildStructure);
        On<StructureUpdateMessage>(m =>
        {
            var structure = Need<TribeStructure>(m.TargetEntityId);
            (structure.StatusComponentData, structure.StructureComponentData) = (m.StatusData ?? new(), m.StructureData ?? new());
            structure.InitHp();
        });

        On<CatapultFireMessage>(m =>
        {
            Need<TribeCatapult>(m.EntityId).CatapultAttack(m.TargetPosition, m.AmmoType);
            OnChargeProjectileReceived.Raise(hear => hear(m.EntityId));
            OnCatapultFired.Raise(hear => hear(m.EntityId));
        });
        On<AmmoUpdateMessage>(m =>
        {
            var structure = Need<TribeEntity>(m.TargetEntityId);
            (structure as TribeCatapult)?.SetAmmo(m.Ammo);
            (structure as AmmoDistributor)?.Data.Ammo = m.Ammo;
            OnChargeProjectileReceived.Raise(hear => hear(m.TargetEntityId));
            OnAmmoDistributorUpdated.Raise(hear => hear(m.TargetEntityId, m.Ammo ?? []));
        });

        On<WarehouseTileUpdateMessage>(m => Build.GetWareHouseInField(m.TargetEntityId)?.Data.OccupyTiles = m.OccupyTiles);
        On<WarehouseKillSwitchUpdateMessage>(m =>
        {
            var store = Need<Warehouse>(m.TargetEntityId);
            store.Data.KillSwitchStartTime = m.KillSwitchStartTime;
            if (IsMyTribe(store.EntityData.TribeId)) OnKillSwitchWareHouse.Raise(hear => hear(store));
        });
        On<WarehouseCraftUpdateMessage>(m => With<Warehouse>(m.TargetEntityId, store =>
        {
            store.Data.Craft = m.Craft;
            if (!IsMyTribe(store.EntityData.TribeId)) return;
            foreach (var (line, queue) in m.Craft?.ToList() ?? []) OnCraftingUpdated.Raise(hear => hear(line, queue));
        }));
        On<NoticeBoardUpdateMessage>(m => With<NoticeBoard>(m.NoticeBoardData!.EntityId, board => board.Init(m.NoticeBoardData)));
        On<PointTowerClaimedMessage>(m =>
        {
            if (Need<TribeEntity>(m.TowerEntityId) is not PointTower tower) return;
            tower.Init(m.PointTowerData!);
            OnPointTower.Raise(hear => hear(tower));
        });

        OnBases();
        OnNodes();
        OnScarecrows();
    }

    /// <summary>The heart of a tribe has its own place on the HUD.</summary>
    static void BuildStructure(BuildMessage message)
    {
        if (message.StructureComponentData is not FieldBuffTowerComponentData)
            Build.Build(new(message.EntityData!, message.StatusData, message.StructureData), message.StructureComponentData);
        if (message.StructureComponentData is WarehouseComponentData && message.EntityData!.TribeId == Me.TribeId) Hud.CheckWarehouseNoti();
        if (Field.GetTile(message.EntityData!.Position) is not { } tile) return;
        Services.Particle.SpawnEffect(Define.EffectType.TribeBuildParticle, tile.Position);
        if (message.StructureComponentData is not PointTowerComponentData) return;
        UI.ShowTextNotify("relic_here");
        Hud.StartPingUICo(tile.Position, PingType.YellowNoti, tile.Pos, forceShow: true);
    }

    void OnBases()
    {
        On<PlayerBaseUnitUpdateMessage>(m =>
        {
            var nest = Need<TribeBase>(m.TargetEntityId);
            nest.RefreshDefenseUnit(m.DefenceUnitEntityIds);
            nest.RefreshDefenseUnitPos();
            OnTribeBaseUpdated.Raise(hear => hear(nest));
        });
        On<PlayerBaseBattleUpdateMessage>(m => With<TribeBase>(m.TargetEntityId, nest =>
        {
            nest.UpdateBase(m);
            if (nest.IsMine)
            {
                Me.UserField.Trophy = m.Trophy;
                Hud.SetMyTrophy();
            }
            OnTribeBaseUpdated.Raise(hear => hear(nest));
        }));
        On<PlayerBaseSkinUpdateMessage>(m => With<TribeBase>(m.TargetEntityId, nest => nest.UpdateBase(m)));
    }

    void OnNodes()
    {
        On<GatherNodeSpawnMessage>(m => Build.Build(new(m.EntityData!), m.GatheringNodeData));
        On<GatherTickMessage>(m => Refresh(m.NodeEntityId, updateUnits: false));
        On<GatherNodeUpdateMessage>(m => Refresh(m.NodeEntityId, updateUnits: true));
        On<BossRunestoneSpawnMessage>(m => Build.Build(new(m.EntityData!), m.BossRunestoneData));
        On<SpawnBossMessage>(m =>
        {
            Build.Build(new(m.EntityData!, m.StatusComponentData), m.BossComponentData);
            Services.Input.MainCamTr.Shake(0.6f, 2, 50, 20).Delay(1.2f);
        });
    }

    static void Refresh(int nodeId, bool updateUnits)
    {
        var node = Need<GatheringNode>(nodeId);
        OnGatheringNodeUpdated.Raise(hear => hear(nodeId));
        OnAllGatheringNodeUpdated.Raise(hear => hear());
        node.UpdateNode(updateUnits).Forget();
    }

    void OnScarecrows()
    {
        On<ScarecrowLevelUpMessage>(m => With<Scarecrow>(m.ScarecrowEntityId, scarecrow =>
        {
            scarecrow.LevelUp(m.NewLevel, m.NewHp);
            Services.Particle.SpawnEffect(Define.EffectType.DestroyStructureStoneParticle, scarecrow.Object.Position.AddY(0.5f));
        }));
        On<ScarecrowChangeStatusMessage>(m => With<Scarecrow>(m.ScarecrowEntityId, scarecrow => scarecrow.Init(m.ScarecrowComponentData!)));
        On<ScarecrowScheduledMessage>(m => With<Scarecrow>(m.ScarecrowEntityId, scarecrow =>
        {
            scarecrow.SetStartTime(m.ScheduledTime);
            scarecrow.SetScarecrow();
            OnScarecrowScheduled.Raise(hear => hear(scarecrow));
        }));
    }
}
