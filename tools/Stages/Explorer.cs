namespace Stages;

/// <summary>A computed player: five groups at a time go for the ruler, and whoever falls is followed by others.</summary>
static class Explorer
{
    const int Herd = 100, GroupSize = 10, Lowest = 10;
    const double Step = 0.1, Patience = 900;

    static PostApocalypseManager Stage => Managers.Game!.postApocalypse;

    static PostApocalypseFieldManager Field => Managers.Game!.postApocalypseField;

    static void Open()
    {
        Loop.Reset();
        Loop.Start();
        // There is no server to report to.
        Log.Written += _ => { };
        SampleHome.Boot();
        SampleHome.Open(player =>
        {
            for (var id = player.UnitDatas.Count + 1; id <= Herd; id++) player.UnitDatas.Add(new UnitInfo { Id = id, Growth = null });
        });
        NetworkManager.Instance.Enabled = false;
        TimeManager.Instance.SetTime(new(2027, 1, 13, 12, 0, 0, TimeSpan.Zero));
    }

    internal static bool Check()
    {
        Open();
        var faults = new List<string>();
        var maps = Assets.All<PostApocalypseMapData>();
        foreach (var (i, map) in maps.Index())
        {
            SampleStage.Open(i);
            if (map.bossSpawnTileNum.Count != 1) faults.Add($"{map.Name}: one boss is needed, not {map.bossSpawnTileNum.Count}");
            if (map.portalTileNums.Count == 0) faults.Add($"{map.Name}: no portal");
            else if (map.bossSpawnTileNum is [var boss, ..])
                foreach (var (number, portal) in Stage.GetPortalTiles().Index())
                    if (Field.FindPath(portal, Field.Tiles[boss]) == null) faults.Add($"{map.Name}: no way leads from portal {number} to the boss");
        }
        foreach (var fault in faults) Console.WriteLine(fault);
        Console.WriteLine($"{maps.Count} maps, {faults.Count} faults");
        return faults.Count == 0;
    }

    internal static void Play(int from, int to)
    {
        Open();
        var known = Lowest;
        for (var stage = from; stage <= to; stage++)
        {
            // Hardly ever is a stage easier than the one before.
            var (low, high, stride) = (Math.Max(0, known - 4), known, 4);
            while (!IsCleared(stage - 1, high)) (low, high, stride) = (high, high + stride, 2 * stride);
            while (high - low > 2)
            {
                var level = (low + high) / 2;
                if (IsCleared(stage - 1, level)) high = level;
                else low = level;
            }
            Console.WriteLine($"stage {stage,2}  level {high,4}  {high - known:+0;-0;0}");
            known = high;
        }
    }

    /// <summary>Of those that are open, as any player would choose.</summary>
    static PostApocalypseTile NearestPortal()
    {
        var boss = Field.Tiles.First(tile => tile.boss != null);
        return Stage.GetPortalTiles().Where(tile => PostApocalypseManager.CheckIsActivePortal(tile.Portal)).MinBy(tile => Field.FindPath(tile, boss)?.Count ?? int.MaxValue)!;
    }

    /// <summary>A creature that has grown evenly: a third of its level each in health, strength and speed.</summary>
    static bool IsCleared(int stage, int level)
    {
        foreach (var unit in User.Me.UnitDatas) (unit.Growth, unit.Status.Hp, unit.Status.Damage, unit.Status.Speed, unit.Status.Hurt) = (null, 10 * level / 3, level / 3, level / 3, 0);
        Managers.Global.LocalData.PostApocalypseCheckPoint = false;
        SampleStage.Open(stage);
        var next = 1;
        for (var time = 0d; time < Patience; time += Step)
        {
            while (Stage.playerUnitGroups.Count < PostApocalypseDefine.UnitGroupMaxCount && next + GroupSize <= Herd + 1)
            {
                SampleStage.SendOut(1, next, NearestPortal());
                next += GroupSize;
            }
            if (Stage.playerUnitGroups.Count == 0) return false;
            if (Stage.playerUnitGroups.Exists(group => group.IsFree && !group.IsAttackingStructure)) SampleStage.Attack();
            Loop.Advance(Step);
            Managers.Game!.UI.CloseAllPopupUI();
            if (Stage.boss!.hurt >= Stage.boss.hp) return true;
        }
        return false;
    }
}
