namespace Stages;

/// <summary>A computed player: five groups at a time go for the ruler, and whoever falls is followed by others.</summary>
static class Explorer
{
    const int Herd = 100, GroupSize = 10, Majority = 3;
    const double Step = 1 / 30d, Patience = 900;

    static PostApocalypseManager Stage => Managers.Game!.postApocalypse;

    static PostApocalypseFieldManager Field => Managers.Game!.postApocalypseField;

    internal static void Open()
    {
        Loop.Reset();
        Loop.Start();
        Prepare();
    }

    /// <summary>The game with a herd, and nobody to report to.</summary>
    internal static void Prepare()
    {
        Log.Written += _ => { };
        SampleHome.Boot();
        SampleHome.Open(player =>
        {
            for (var id = player.UnitDatas.Count + 1; id <= Herd; id++) player.UnitDatas.Add(new UnitInfo { Id = id, Growth = null });
        });
        NetworkManager.Instance.Enabled = false;
        TimeManager.Instance.SetTime(new(2027, 1, 13, 12, 0, 0, TimeSpan.Zero));
    }

    /// <summary>The lowest level that clears each stage in one visit.</summary>
    internal static void Play(int from, int to)
    {
        Open();
        var known = 0;
        for (var stage = from; stage <= to; stage++)
        {
            var guess = Balance.LevelFor(stage);
            var (low, high) = (guess * 0.9, guess * 1.1);
            while (IsCleared(stage - 1, (int)low)) low *= 0.9;
            while (!IsCleared(stage - 1, (int)high)) high *= 1.1;
            while ((int)high - (int)low > 1)
                if (IsCleared(stage - 1, (int)((low + high) / 2))) high = (low + high) / 2;
                else low = (low + high) / 2;
            Console.WriteLine($"stage {stage,2}  level {(int)high,4}  {(known == 0 ? "" : $"{100f * (int)high / known - 100:+0;-0;0} %")}");
            known = (int)high;
        }
    }

    /// <summary>Plays one stage with other values, and says how it went.</summary>
    internal static void Try(PostApocalypseOverrideData values)
    {
        Open();
        values.ApplyTo(DataRepository.Event.PostApocalypseData);
        var isCleared = IsCleared(values.stageNum - 1, (int)Balance.LevelFor(values.stageNum), new Random(1), values);
        var boss = Stage.boss!;
        Console.WriteLine($"{(isCleared ? "cleared" : "not cleared")}: boss {Math.Max(0, boss.hp - boss.hurt)} of {boss.hp}, enemies left {Stage.enemyUnits.Count(group => !group.IsDead)} of {Stage.enemyUnits.Count}, groups left {Stage.playerUnitGroups.Count}");
    }

    /// <summary>Of those that are open, as any player would choose.</summary>
    static PostApocalypseTile NearestPortal()
    {
        var boss = Field.Tiles.First(tile => tile.boss != null);
        return Stage.GetPortalTiles().Where(tile => PostApocalypseManager.CheckIsActivePortal(tile.Portal))
            .MinBy(tile => Field.FindPath(tile, boss)?.Count ?? int.MaxValue)!;
    }

    /// <summary>By creatures that have grown evenly: a third of their level each in health, strength and speed.</summary>
    /// <param name="stage">From 0.</param>
    internal static bool IsCleared(int stage, int level)
    {
        // Luck decides some fights, always in the same way.
        var (won, lost) = (0, 0);
        while (won < Majority && lost < Majority)
            if (IsCleared(stage, level, new Random(won + lost))) won++;
            else lost++;
        return won == Majority;
    }

    static bool IsCleared(int stage, int level, Random chance, PostApocalypseOverrideData? values = null)
    {
        Device.Random = chance;
        foreach (var unit in User.Me.UnitDatas)
        {
            var third = (level + unit.Id % 3) / 3;
            (unit.Growth, unit.Status.Hp, unit.Status.Damage, unit.Status.Speed, unit.Status.Hurt) = (null, 10 * level / 3, third, third, 0);
            values?.ApplyTo(unit.Status);
        }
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
            Loop.Step(Step);
            Managers.Game!.UI.CloseAllPopupUI();
            if (Stage.boss!.hurt >= Stage.boss.hp) return true;
        }
        return false;
    }
}
