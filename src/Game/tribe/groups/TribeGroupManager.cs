namespace Game;

/// <summary>All groups on the map, by the number that the server gave them.</summary>
public partial class TribeGroupManager : Component
{
    const float DeathSeconds = 1.25f;

    public Dictionary<int, TribeUnitGroup> TribeGroups { get; } = [];

    /// <summary>A tap sends the nearest group, and the buttons are out of the way.</summary>
    public bool IsBattleMode { get; set; }

    public void Init() { }

    // --- Coming

    public TribeUnitGroup? SpawnTribeUnitGroup(EntityData entityData, ComponentData? kind, StatusComponentData? statusData, RuneComponentData? runes,
        CombatTurnBasedComponentData? duel = null)
    {
        if (kind is not (UnitGroupComponentData or DefenceUnitGroupComponentData or NPCUnitGroupComponentData))
        {
            Log.Warning("알 수 없는 그룹 데이터 타입입니다.");
            return null;
        }
        if (kind is UnitGroupComponentData { UnitIds: null or { Count: 0 } } empty)
        {
            ReportEmpty(entityData, empty);
            return null;
        }
        if (TribeGroups.TryGetValue(entityData.EntityId, out var known)) return known;
        if (Services.TribeField.GetTile(entityData.Position) is not { } tile) return null;

        var group = Pictures.Instantiate(nameof(TribeUnitGroup), Services.TribeField.Things)!.Get<TribeUnitGroup>()!;
        TribeSorting.Layer(group.Object);
        group.SetData(entityData, kind, statusData, runes, duel);
        group.SetZorvikBase(Services.Unit.GetZorvikBase(ToSkin(group.Skin), Define.ZorvikBaseType.TribeUnitGroup));
        group.ResetUnit();
        TribeGroups.Add(entityData.EntityId, group);
        group.SetGroupName();
        group.SetTribalClashPointTextActive();
        group.CheckHurt();
        if (group is { IsMyGroup: true, IsDefender: false })
        {
            Services.Particle.SpawnEffect(Define.EffectType.SpawnParticle, tile.Position);
            Hud.RefreshSidebar();
        }
        // Whoever defends a base waits inside, and whoever comes into a battle for its turn.
        if (group.IsDefender || tile.IsBattleTile) group.ActiveGroup(false);
        TaskUtil.TaskWaitUntil(group, tile.SetTileGroupPos, () => !Services.Game.IsSceneLoading);
        return group;
    }

    static Skin ToSkin(SkinInfo? skin) => skin == null ? new() : new()
    {
        PatternNum = skin.PatternNum, Skin_0 = skin.Skin_0, Skin_1 = skin.Skin_1, Skin_2 = skin.Skin_2,
        BodyColorNum = skin.BodyColorNum, BellyColorNum = skin.BellyColorNum, PatternColorNum = skin.PatternColorNum,
    };

    /// <summary>A player's group without creatures is no group. The operators may want to know how it came to be.</summary>
    static void ReportEmpty(EntityData entity, UnitGroupComponentData group)
    {
        if (!Managers.Global.Config.GetConfig<bool>("UseTribeUnitCountZeroRestart")) return;
        var code = "I" + Util.GenerateRandomString(6);
        Managers.ThrowSlackError($"SpawnTribeUnitGroup-UnitsNullOrCount0-{entity.EntityId} / Units is null : {group.UnitIds == null} / Units.Count 0 : {group.UnitIds?.Count == 0} / Call : ",
            "", "", code, Define.TribeUrl);
        Services.Tribe.DisconnectFromTribeBattleServerAsync().Forget();
        Notice.Show("error", "Code - " + code, NoticeButtonType.Restart);
    }

    // --- Going

    /// <summary>It has fallen. Nobody finds it any more while it still lies there.</summary>
    public void RemoveUnitGroupOnBattle(TribeUnitGroup group)
    {
        if (!Forget(group)) return;
        if (group.IsMyGroup)
        {
            TellHud(group.Id);
            if (IsBattleMode && GetMyGroups().Count == 0) Hud.CheckBattleMode(0, false);
        }
        group.DoAnim("Dead");
        TaskUtil.TaskDelay(group, DeathSeconds, () => Destroy(group));
        SetMyGroupIndex(group);
    }

    public void DestroyUnitGroup(TribeUnitGroup? group)
    {
        if (group == null || !Forget(group)) return;
        Destroy(group);
        SetMyGroupIndex(group);
    }

    /// <summary>The others of the player's move up, and names that could not be asked for are asked for again.</summary>
    void SetMyGroupIndex(TribeUnitGroup gone)
    {
        if (!gone.IsMyGroup) return;
        foreach (var group in GetMyGroups()) group.SetGroupName();
        Hud.RefreshSidebar();
    }

    static UI_GameScene_Tribe Hud => UI.GetSceneUI<UI_GameScene_Tribe>();

    public static void TellHud(int id)
    {
        (UI.GetCurrentPopup<UI_Popup>() as IAboutGroup)?.CheckClose(id);
        Hud.RefreshGroupInfo();
    }

    bool Forget(TribeUnitGroup group)
    {
        if (!TribeGroups.Remove(group.Id)) return false;
        TribeBattleReceiver.OnRemoveUnit.Raise(hear => hear());
        return true;
    }

    static void Destroy(TribeUnitGroup group)
    {
        var tile = group.CurTile;
        Pictures.Destroy(group.Object);
        tile?.SetTileGroupPos();
    }

    public void DestroyAll()
    {
        foreach (var group in TribeGroups.Values) Pictures.Destroy(group.Object);
        TribeGroups.Clear();
        Hud.DestroyAllSidebar();
    }

    public void TeleportGroup(int id, TilePosition to)
    {
        if (!TryGetTribeUnitGroup(id, out var group)) return;
        var from = group.CurTile;
        group.EntityData.Position = to;
        from?.SetTileGroupPos();
        group.CurTile?.SetTileGroupPos();
    }

    /// <summary>The player belongs to another tribe now, or to none.</summary>
    public void RefreshAllGroup()
    {
        foreach (var group in TribeGroups.Values) group.SetGroupName();
    }
}
