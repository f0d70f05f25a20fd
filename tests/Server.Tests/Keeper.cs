namespace Server.Tests;

/// <summary>
/// Plays for days as a diligent player would, by the requests that the game sends. The record is read as a client reads
/// it, and never written.
/// </summary>
sealed class Keeper(Workshop home, TestClock clock)
{
    /// <summary>Where groups turn round, which matters only for the way home.</summary>
    static readonly object Far = new { x = 10, y = 7.66, z = 6.43 };

    static readonly TimeSpan Round = TimeSpan.FromMinutes(30);

    DateTimeOffset _today;

    User Me => home.Player;

    static ConstantsData Sheet => DataRepository.Instance.ConstantsData;

    DateTimeOffset Now => clock.GetUtcNow();

    /// <summary>One look at everything there is to do, and a short break.</summary>
    public void Play()
    {
        if (_today != Calendar.DayOf(Now)) home.Do("user/refresh", new { });
        _today = Calendar.DayOf(Now);
        Collect();
        Raise();
        Breed();
        Explore();
        Build();
        clock.Advance(Round);
    }

    void Collect()
    {
        home.Do("user/quest-claim-all", new { });
        foreach (var ladder in (Me.Quests.Support ?? []).ToList()) home.Do("user/quest-claim", new { id = ladder.Id });
        if (Me.OtherRewardDatas.Count > 0) home.Do("user/mailbox-claim-all", new { });
        if (Me.RewardDatas.Count > 0) home.Do("user/mailbox-field-claim-all", new { });
        if (Me.Attendance.NewUser is { } days && days.ClaimAccumulatedDays < days.AccumulatedDays)
            home.Do("user/attendance-claim", new { type = 1, isContinuous = false });
    }

    void Raise()
    {
        // Coming back after a break tells who has grown meanwhile.
        home.Do("user/resume-game", new { });
        foreach (var egg in Me.EggDatas.Where(egg => egg.GetRemainingTime() < 1).ToList())
        {
            if (Me.UnitDatas.Count >= Breeding.MaxUnitCount(Me)) SendAway();
            if (Me.UnitDatas.Count < Breeding.MaxUnitCount(Me)) home.Do("user/egg-hatch", new { id = egg.Id, log = "" });
        }
    }

    /// <summary>The weakest make room.</summary>
    void SendAway()
    {
        var weakest = Free.OrderBy(unit => unit.GetLevel()).Take(5).Select(unit => unit.Id).ToList();
        if (weakest.Count > 0) home.Do("user/character-remove", new { ids = weakest });
    }

    IEnumerable<UnitInfo> Free =>
        Me.UnitDatas.Where(unit => unit.IsGrowthCompleted && !Me.IsAway(unit.Id) && !Me.NestDatas.Exists(nest => nest.IsContain(unit.Id)));

    /// <summary>Hears from the groups that are out, then sends those who are free.</summary>
    void Explore()
    {
        home.Arrive();
        foreach (var hunt in Me.Map.HuntingData.Where(hunt => hunt.GetRemainTime() <= 0).ToList())
            home.Do("user/hunt-battle", new { id = hunt.GroupId, pos = Far });
        foreach (var loot in Me.Map.LootingData.Where(loot => loot.GetRemainTime(Me) <= 0).ToList())
            home.Do("user/loot-finish", new { id = loot.GroupId, log = "" });
        if (Me.Map.RaidData?.GetRemainTime() <= 0) home.Do("user/raid-finish", new { Log = "" });

        // Some three groups, one soon after the other, bring down whom one cannot beat.
        foreach (var point in Me.Map.LootPoints.Where(point => !point.IsRespawn
            && !Me.Map.LootingData.Exists(loot => loot.LootPointIndex == point.LootIndex)).ToList())
            if (Gather(Trips.GroupSize(Me), safe: true) is { } looters
                && IsWorthIt(Battles.Loot(looters, point.Status), point.Status.Hp * point.Status.Hurts.Length))
                home.Do("user/loot-start", new { units = looters.Select(unit => unit.Id), target = point.LootIndex });
        // The guards of the next map are stronger, so the eggs of this one come first.
        if (Me.Map is { RaidData: null, Level: < Define.MapMaxLevel, Record.LootingWinCount: >= 5 } && Gather(Trips.RaidSize(Me), safe: true) is { } raiders
            && Battles.GetBoss(Me.Map) is var boss && IsWorthIt(Battles.Raid(raiders, boss), boss.Hp))
            home.Do("user/raid-start", new { units = raiders.Select(unit => unit.Id) });
        // The rest stays for the guards of the next eggs.
        while (Me.GetHuntingUnitGroupCount() < 3 && Gather(Trips.GroupSize(Me), safe: false) is { } hunters && FindPrey(hunters) is { } prey)
            home.Do("user/hunt-start", new { units = hunters.Select(unit => unit.Id), targetIndex = prey, pos = Far });
    }

    static bool IsWorthIt(BattleSimulation battle, int health) =>
        battle.BattleResult.SecondUnitHurts.Sum() is var hurt && (hurt == health || hurt - battle.BattleHurt >= health / 3);

    /// <summary>The strongest who may leave, by ascending id as they fight.</summary>
    List<UnitInfo>? Gather(int count, bool safe)
    {
        var group = Free.Where(unit => !unit.Status.IsHurt()).OrderByDescending(unit => unit.GetLevel()).Take(count).OrderBy(unit => unit.Id).ToList();
        var left = Me.UnitDatas.Count(unit => unit.IsGrowthCompleted) - group.Count;
        return group.Count == 0 || Me.IsMailboxFull || safe && left < Breeding.KeptAtHome ? null : group;
    }

    int? FindPrey(List<UnitInfo> hunters) => Enumerable.Range(0, FieldRepository.Instance.GetFieldEnemies(Me).Length).Reverse()
        .Where(prey => !Me.Map.HuntingData.Exists(hunt => hunt.TargetIndex == prey)
            && Hunting.IsSuccess(FieldRepository.Instance.GetFieldEnemies(Me)[prey], hunters.Select(unit => unit.Status)))
        .Cast<int?>().FirstOrDefault();

    void Breed()
    {
        var laid = Me.NestDatas.Where(nest => nest.EggStatus is { } egg && egg.CreatedTime <= Now).Take(Breeding.MaxEggCount(Me) - Me.EggDatas.Count)
            .Select(nest => nest.Id).ToList();
        if (laid.Count > 0) home.Do("user/egg-save", new { ids = laid, log = laid.Select(_ => "") });

        // The strongest pair up anew.
        var best = Me.UnitDatas.Where(unit => unit.IsGrowthCompleted && !Me.IsAway(unit.Id) && !unit.Status.IsHurt())
            .OrderByDescending(unit => unit.GetLevel()).Take(Me.NestDatas.Count * 2).Chunk(2).Where(pair => pair.Length == 2);
        home.Do("user/nest-set", new { nestInfo = Me.NestDatas.Zip(best, (nest, pair) => new { Item1 = nest.Id, Item2 = pair[0].Id, Item3 = pair[1].Id }) });

        if (Me.GetItem(Define.ItemType.Pheromone) > 0 && Me.NestDatas[0].EggStatus is not null)
            home.Do("user/nest-boost-pheromone", new { nestInfo = new Dictionary<int, bool> { [Me.NestDatas[0].Id] = false } });
        if (Me.GetItem(Define.ItemType.GoldTicket) > 0 && !Me.Fever.IsFever(Define.FeverType.Incubator))
            home.Do("user/fever", new { type = (int)Define.FeverType.Incubator, useTicket = true });
    }

    void Build()
    {
        var free = Enumerable.Range(0, Define.NestPositions.Count).Except(Me.NestDatas.Select(nest => nest.PositionIndex)).First();
        if (Me.NestDatas.Count < Breeding.MaxEggCount(Me) && Breeding.CanBuildNest(Me)
            && Me.GetItem(Define.ItemType.Thatch) >= Sheet.NestBuildThatchCost && Me.Food >= Breeding.NestFoodCost(Me))
            home.Do("user/nest-add", new { pos = free, reward = false, useTicket = false });
        if (Breeding.CanPay(Me, Sheet.IncubatorUpgradeItemValue, Me.IncubatorLevel + 1)) home.Do("user/incubator-upgrade", new { });
        var nest = Me.NestDatas.MaxBy(nest => nest.NestLevel)!;
        if (Breeding.CanPay(Me, Sheet.NestUpgradeItemValue, nest.NestLevel + 1)) home.Do("user/nest-upgrade", new { id = nest.Id });
    }
}
