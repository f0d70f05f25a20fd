namespace Server.Tests;

/// <summary>
/// Plays for days as a diligent player would, by the requests that the game sends. The record is read as a client reads
/// it, and never written.
/// </summary>
sealed class Keeper(Workshop home, TestClock clock)
{
    static readonly TimeSpan Round = TimeSpan.FromMinutes(10);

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
        var free = Me.UnitDatas.Where(unit => unit.IsGrowthCompleted && !Me.IsAway(unit.Id) && !Me.NestDatas.Exists(nest => nest.IsContain(unit.Id)));
        var weakest = free.OrderBy(unit => unit.GetLevel()).Take(5).Select(unit => unit.Id).ToList();
        if (weakest.Count > 0) home.Do("user/character-remove", new { ids = weakest });
    }

    void Breed()
    {
        var laid = Me.NestDatas.Where(nest => nest.EggStatus is { } egg && egg.CreatedTime <= Now).Take(Breeding.MaxEggCount(Me) - Me.EggDatas.Count).Select(nest => nest.Id).ToList();
        if (laid.Count > 0) home.Do("user/egg-save", new { ids = laid, log = laid.Select(_ => "") });

        // The strongest pair up anew.
        var best = Me.UnitDatas.Where(unit => unit.IsGrowthCompleted && !Me.IsAway(unit.Id) && !unit.Status.IsHurt()).OrderByDescending(unit => unit.GetLevel()).Take(Me.NestDatas.Count * 2).Chunk(2).Where(pair => pair.Length == 2);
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
