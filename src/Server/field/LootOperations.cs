namespace Server;

/// <summary>Trips to the three loot points, whose guards keep an egg.</summary>
public static class LootOperations
{
    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/loot-start"] = Start;
        api["user/loot-battle"] = Renew;
        api["user/loot-finish"] = Finish;
        api["user/loot-cancel"] = Cancel;
        api["user/loot-fastmove"] = Hurry;
        api["user/lootpoint-refresh"] = RefreshPoint;
        api["user/lootpoint-boost"] = BoostPoint;
    }

    // --- The trip

    static void Start(Call call)
    {
        var player = call.Player;
        var group = Expeditions.ReadGroup(call, Trips.GroupSize(player));
        Expeditions.KeepSomeAtHome(player, group);
        var point = ReadPoint(call, "target");
        if (point.IsRespawn) throw Refusal.Wrong($"point {point.LootIndex} is empty");
        if (IsGoal(player, point)) throw Refusal.Wrong($"a group is on its way to point {point.LootIndex}");

        var loot = new LootInfo
        {
            GroupId = ++player.Map.UnitGroupCounter,
            UnitIds = [.. group.Select(unit => unit.Id)],
            LootPointIndex = point.LootIndex,
            SpeedValue = Expeditions.GetSpeedValue(player, group, point.GetDistance()),
            IsMovingFever = player.Fever.IsFever(Define.FeverType.MovingSpeed),
            Battle = Battles.Loot(Reports.InOrder(player, group.Select(unit => unit.Id)), point.Status),
            StartedTime = call.Now,
        };
        player.Map.LootingData.Add(loot);
        player.Map.Record.LootingCount++;
        Counters.Add(player, QuestConditionType.LOOT_TRY);
        call.Include(nameof(User.Map));
        call.Send("huntGroupId", loot.GroupId);
    }

    static LootPointData ReadPoint(Call call, string key)
    {
        var (points, index) = (call.Player.Map.LootPoints, call.Body.Int(key));
        return index >= 0 && index < points.Length ? points[index] : throw Refusal.Wrong($"no loot point {index}");
    }

    static bool IsGoal(User player, LootPointData point) => player.Map.LootingData.Exists(loot => loot.LootPointIndex == point.LootIndex);

    /// <summary>A group that has turned home meanwhile is no fault: the reply tells how things stand.</summary>
    static LootInfo? Find(Call call)
    {
        call.Include(nameof(User.Map));
        return call.Player.Map.LootingData.Find(loot => loot.GroupId == call.Body.Int("id"));
    }

    /// <summary>The guards have changed since the battle was worked out.</summary>
    static void Renew(Call call)
    {
        if (Find(call) is { } loot) loot.Battle = Battles.Loot(Reports.InOrder(call.Player, loot.UnitIds), loot.GetLootPointData(call.Player).Status);
    }

    static void Cancel(Call call)
    {
        if (Find(call) is { } loot) TurnHome(call.Player, loot, Expeditions.ReadPlace(call), call.Now);
    }

    static void TurnHome(User player, LootInfo loot, Vector3 from, DateTimeOffset now)
    {
        var share = loot.GetTotalTime(player) / loot.GetLootPointData(player).GetDistance();
        player.Map.LootingData.Remove(loot);
        Expeditions.TurnHome(player, ReturnType.LOOT, loot.GroupId, loot.UnitIds, from, share, now);
    }

    static void Hurry(Call call)
    {
        if (Find(call) is not { } loot || loot.GetRemainTime(call.Player) <= 0) return;
        Purse.Take(call, Define.ItemType.LootFastMoveTicket, 1);
        loot.StartedTime = call.Now.AddSeconds(-loot.GetTotalTime(call.Player));
        call.Include(nameof(User.Inventory));
    }

    // --- The battle

    static void Finish(Call call)
    {
        if (Find(call) is not { Battle: { } battle } loot) return;
        var (player, point) = (call.Player, loot.GetLootPointData(call.Player));
        // The clock may have been put back since the group was there, and the player can try again.
        if (call.IsTooLate(loot.GetRemainTime(player) > Expeditions.Tolerance)) return;

        Reports.Wound(player, loot.UnitIds, battle.BattleResult, call.Now);
        TurnHome(player, loot, Trips.StopBefore(point.Position), call.Now);
        var isWon = battle.BattleResult.SecondUnitDeadCount == point.Status.Hurts.Length;
        if (isWon) Win(call, point, battle.BattleResult);
        else
        {
            point.Status.Hurts = battle.BattleResult.SecondUnitHurts;
            (point.IsRespawn, point.StartedTime) = (false, call.Now);
            Reports.Add(player, Report(point, battle.BattleResult));
        }
        call.Include(nameof(User.RewardDatas), nameof(User.EggCounter), nameof(User.Inventory));
        call.Send("Win", isWon);
    }

    static void Win(Call call, LootPointData point, BattleResultData result)
    {
        var player = call.Player;
        var report = Report(point, result);
        report.IsWin = true;
        report.RewardEgg = MakeEgg(player, point);
        report.RewardItemList.Insert(0, new((int)Define.ItemType.Egg, LootPointData.EggGlow));
        Reports.Add(player, report);

        player.Map.Record.LootingWinCount++;
        Counters.Add(player, QuestConditionType.LOOT_SUCCESS);
        var next = player.Map.LootPoints[point.LootIndex] = LootPoints.Make(player, point.LootIndex);
        (next.IsRespawn, next.StartedTime) = (true, call.Now);
        EventOperations.Send(call, EventPoints.AddLoot(call.Document!));
    }

    static RewardData Report(LootPointData point, BattleResultData result)
    {
        var look = point.Status.Skin ?? new();
        return new()
        {
            RewardType = Define.RewardType.Loot,
            RewardItemList = Reports.Bones(result),
            TargetImageData = [look.BellyColorNum, look.BodyColorNum, look.PatternNum, look.PatternColorNum, look.Skin_0, look.Skin_1, look.Skin_2],
            EnemyBattleData = [result.SecondUnitDeadCount, result.SecondUnitHurtCount, 0],
            UnitBattleData = [result.FirstUnitDeadCount, result.FirstUnitHurtCount, result.FirstUnitGainBones],
        };
    }

    static EggStatus MakeEgg(User player, LootPointData point)
    {
        var egg = ItemEggs.MakePlain(LootPoints.DrawLevel(player.Map, point.LootIndex));
        egg.Id = ++player.EggCounter;
        egg.GlowLevel = LootPointData.EggGlow;
        // Each guard that wears the point's look is one chance in six.
        if (point.Status.Skin is { } look && Random.Shared.GetItems(point.Status.HasSkins, 1)[0]) egg.UnitInfo.Status.Skin = look;
        return egg;
    }

    // --- The point

    static void RefreshPoint(Call call)
    {
        var point = ReadPoint(call, "index");
        if (IsGoal(call.Player, point)) throw Refusal.Wrong($"a group is on its way to point {point.LootIndex}");
        Purse.Take(call, Define.ItemType.LootRefreshTicket, 1);
        call.Player.Map.LootPoints[point.LootIndex] = LootPoints.Make(call.Player, point.LootIndex);
        call.Include(nameof(User.Map), nameof(User.Inventory));
    }

    /// <summary>One more guard takes on the look; one that still stands, if there is any.</summary>
    static void BoostPoint(Call call)
    {
        var status = ReadPoint(call, "index").Status;
        var plain = Enumerable.Range(0, status.HasSkins.Length).Where(guard => !status.HasSkins[guard]).ToList();
        if (plain.Count == 0) throw Refusal.Short("all guards are mutants");
        Purse.Take(call, Define.ItemType.RedPheromone, 1);
        status.HasSkins[plain.OrderBy(guard => status.Hurts[guard] >= status.Hp).First()] = true;
        call.Include(nameof(User.Map), nameof(User.Inventory));
    }
}
