namespace Game;

/// <summary>Groups that come, are sent, and fall.</summary>
public partial class PostApocalypseManager
{
    /// <summary>Whether the creature is out there already.</summary>
    public bool CheckSpawnedUnit(int unitId) => playerUnitGroups.Exists(group => group.Data.units.Exists(unit => unit.UnitId == unitId));

    static PostApocalypseUnitGroup Spawn(PostApocalypseGroupData data, bool isBubble)
    {
        var group = Pictures.Instantiate(nameof(PostApocalypseUnitGroup), Field.Map)!.Get<PostApocalypseUnitGroup>()!;
        group.SetZorvikBase(Services.Unit.GetZorvikBase(data.units[0].Skin, Define.ZorvikBaseType.PostApocalypseUnitGroup), isBubble);
        group.SetGroupData(data);
        group.SetGroupName();
        return group;
    }

    public PostApocalypseUnitGroup SpawnEnemyUnitGroups(PostApocalypseTile tile, int savedHp)
    {
        var data = new PostApocalypseGroupData();
        // Whoever was half beaten still is.
        data.units[0].Hurt = Math.Max(0, data.units[0].Hp - Math.Max(savedHp, 0));
        var group = Spawn(data, isBubble: false);
        if (group.IsDead)
        {
            group.Object.Active = false;
            return group;
        }
        group.SetTileData(tile, patrol: true);
        group.SortingSprites();
        group.CheckHurt();
        StartRoutine(group.EnemyUnitStateMachine());
        return group;
    }

    public void SpawnUnitGroup(PostApocalypseGroupData data, PostApocalypseTile tile, bool isBubble)
    {
        if (data.units.Count == 0) return;
        var group = Spawn(data, isBubble);
        playerUnitGroups.Add(group);
        Hud.AddMoveGroupBtnList(group);
        Hud.OnSpawnUnit(data.units[0].Skin, group);
        if (tile.Portal != null) Services.Particle.SpawnEffect(Define.EffectType.SpawnParticle, tile.Position);
        group.SetTileData(tile, patrol: false);
        group.SortingSprites();
        group.CheckHurt();
        // The next group can be put together meanwhile, so nothing may lie over the sheet.
        UI.ShowAlertText(Words.GetText("postapocalypse_unit_spawn"));
    }

    /// <summary>It falls, and leaves.</summary>
    public void RemoveUnitGroup(PostApocalypseUnitGroup group)
    {
        playerUnitGroups.Remove(group);
        if (group.IsMyGroup) UI.ShowAlertText(Words.GetText(group.isBubble ? "event_bubble_words" : "inappnoti_personal_group_death"));
        Hud.RemoveShortcutUnitGroupBtnList(group);
        group.DoAnim("Dead");
        // An enemy's record is still asked for.
        TaskUtil.TaskDelay(group, FallSeconds, () =>
        {
            if (group.IsMyGroup) Pictures.Destroy(group.Object);
            else group.Object.Active = false;
        });
    }

    // --- Orders

    public void MoveOneGroup() => Send(1);

    public void MoveAllGroup() => Send(int.MaxValue);

    /// <summary>The nearest of those who are free go to the chosen tile, or after the enemy who stood there.</summary>
    void Send(int most)
    {
        if (Field.Goal is not { } goal) return;
        Field.SelectTile!.UnSelectedTile();
        var free = playerUnitGroups.Where(group => group.IsFree && !group.IsAttackingStructure && !group.CheckOnCurrentTile(goal))
            .OrderBy(group => (int)Vector3.Distance(group.Object.Position, goal.Position)).Take(most).ToList();
        if (free.Count == 0) UI.ShowTextNotify("postapocalypse_move_no_unit");
        foreach (var group in free)
        {
            if (Field.FindPath(group.CurTile, goal) is not { } path)
            {
                UI.ShowTextNotify("profile_tribesoon");
                return;
            }
            group.SetPath(path, Field.SelectEnemy);
        }
        Managers.Global.Sound.Play("ZorvikMove", 0.1f);
    }
}
