namespace Server;

/// <summary>The boss of each map. Whoever beats it goes on to the next one.</summary>
public static class RaidOperations
{
    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/raid-start"] = Start;
        api["user/raid-battle"] = Renew;
        api["user/raid-finish"] = Finish;
        api["user/raid-cancel"] = Cancel;
    }

    static int Distance => Map.GetTravelTime(RaidBossData.Position);

    static void Start(Call call)
    {
        var player = call.Player;
        var group = Expeditions.ReadGroup(call, Trips.RaidSize(player));
        Expeditions.KeepSomeAtHome(player, group);
        if (player.Map.Level >= Define.MapMaxLevel) throw Refusal.Wrong("no boss is left");
        if (player.Map.RaidData is not null) throw Refusal.Wrong("a raid is under way");

        player.Map.RaidData = new RaidData
        {
            GroupId = ++player.Map.UnitGroupCounter,
            UnitIds = [.. group.Select(unit => unit.Id)],
            SpeedValue = Expeditions.GetSpeedValue(player, group, Distance),
            IsMovingFever = player.Fever.IsFever(Define.FeverType.MovingSpeed),
            Battle = Battles.Raid(Reports.InOrder(player, group.Select(unit => unit.Id)), Battles.GetBoss(player.Map)),
            StartedTime = call.Now,
        };
        player.Map.Record.RaidStartCount++;
        call.Include(nameof(User.Map));
    }

    /// <summary>A raid that has ended meanwhile is no fault: the reply tells how things stand.</summary>
    static RaidData? Find(Call call)
    {
        call.Include(nameof(User.Map));
        return call.Player.Map.RaidData;
    }

    static void Renew(Call call)
    {
        if (Find(call) is { } raid) raid.Battle = Battles.Raid(Reports.InOrder(call.Player, raid.UnitIds), Battles.GetBoss(call.Player.Map));
    }

    static void Cancel(Call call)
    {
        if (Find(call) is { } raid) TurnHome(call.Player, raid, Expeditions.ReadPlace(call), call.Now);
    }

    static void TurnHome(User player, RaidData raid, Vector3 from, DateTimeOffset now)
    {
        player.Map.RaidData = null;
        Expeditions.TurnHome(player, ReturnType.RAID, raid.GroupId, raid.UnitIds, from, raid.GetTotalTime() / Distance, now);
    }

    static void Finish(Call call)
    {
        if (Find(call) is not { Battle: { } battle } raid) return;
        // The clock may have been put back since the group was there, and the player can try again.
        if (call.IsTooLate(raid.GetRemainTime() > Expeditions.Tolerance)) return;

        var (player, result) = (call.Player, battle.BattleResult);
        var isWon = result.SecondUnitDeadCount > 0;
        Reports.Wound(player, raid.UnitIds, result, call.Now);
        Reports.Add(player, new RewardData
        {
            RewardType = Define.RewardType.Raid,
            IsWin = isWon,
            RewardItemList = isWon ? [new((int)Define.ItemType.RaidItem, 1), .. Reports.Bones(result)] : Reports.Bones(result),
            TargetImageData = [player.Map.Level],
            EnemyBattleData = [result.SecondUnitDeadCount, result.SecondUnitHurtCount, 0],
            UnitBattleData = [result.FirstUnitDeadCount, result.FirstUnitHurtCount, result.FirstUnitGainBones],
        });
        if (isWon) OpenNextMap(player, call.Now);
        else player.Map.Boss = new() { Hurt = result.SecondUnitHurts[0], StartedTime = call.Now };
        TurnHome(player, raid, Trips.StopBefore(RaidBossData.Position), call.Now);
        call.Include(nameof(User.RewardDatas));
        call.Send("Win", isWon);
    }

    /// <summary>Every other trip ends with the map, and its creatures are at home.</summary>
    static void OpenNextMap(User player, DateTimeOffset now)
    {
        var map = player.Map;
        foreach (var unit in map.ReturnData.SelectMany(way => way.UnitIds).Select(player.GetUnit).OfType<UnitInfo>())
            if (unit.Status.HealTime > now) unit.Status.HealTime = now;
        map.HuntingData.Clear();
        map.LootingData.Clear();
        map.ReturnData.Clear();
        map.Boss = new();
        map.Level = Math.Min(map.Level + 1, Define.MapMaxLevel);
        map.Record.RaidWinCount++;
        map.LootPoints = LootPoints.MakeAll(player);
    }
}
