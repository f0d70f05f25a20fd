namespace Server;

/// <summary>
/// What all trips have in common: who may go, how a group comes home, and what ends by the clock alone. The client drops
/// finished walks, recoveries and waits without a word, so the same happens here before anything else.
/// </summary>
public static class Expeditions
{
    /// <summary>Seconds by which the client's clock may be ahead of ours.</summary>
    public const int Tolerance = 2;

    /// <summary>The farthest that a group can stand from home, prey that ran away included.</summary>
    const float Edge = 120;

    /// <summary>Whoever has played on has reported the end of a hunt long before.</summary>
    static readonly TimeSpan _patience = TimeSpan.FromHours(1);

    /// <summary>Where a group stands, as the client sees it.</summary>
    record Place(float X, float Y, float Z);

    public static void AddTo(IDictionary<string, Operation> api)
    {
        HuntOperations.AddTo(api);
        LootOperations.AddTo(api);
        RaidOperations.AddTo(api);
        api["user/field-refresh"] = Refresh;
    }

    /// <summary>Somebody whose hunt was refused asks anew. Whatever has reached its prey is settled now.</summary>
    static void Refresh(Call call)
    {
        call.Include(nameof(User.Map), nameof(User.UserField), nameof(User.RewardDatas));
        EventOperations.Send(call, HuntOperations.FightArrived(call.Document!, call.Now));
    }

    // --- Who goes

    /// <summary>Reads the "units" of a request. All must be at home, grown, unhurt and in no nest.</summary>
    public static List<UnitInfo> ReadGroup(Call call, int most)
    {
        // Clocks differ a little, and whoever is back on screen may leave again.
        BringUpToNow(call.Player, call.Now.AddSeconds(Tolerance));
        var ids = call.Body.Ints("units");
        if (ids.Length == 0 || ids.Length > most || ids.Distinct().Count() < ids.Length) throw Refusal.Wrong($"no group of 1 to {most}");
        if (call.Player.IsMailboxFull) throw Refusal.Short("the mailbox has no room for another report");
        return [.. ids.Select(id => IsFree(call.Player, id, call.Now) ? call.Player.GetUnit(id)! : throw Refusal.Wrong($"creature {id} cannot leave"))];
    }

    static bool IsFree(User player, int id, DateTimeOffset now) => IsIdle(player, id) && Feeding.TryHeal(player, player.GetUnit(id)!, now);

    /// <summary>Grown, at home and in no nest.</summary>
    public static bool IsIdle(User player, int id) =>
        player.GetUnit(id) is { IsGrowthCompleted: true } && !player.IsAway(id) && !player.NestDatas.Exists(nest => nest.IsContain(id));

    /// <summary>For trips from which not everybody returns.</summary>
    public static void KeepSomeAtHome(User player, List<UnitInfo> group)
    {
        if (player.UnitDatas.Count(unit => unit.IsGrowthCompleted) - group.Count < Breeding.KeptAtHome) throw Refusal.Short("too few would be left");
    }

    public static int GetSpeedValue(User player, List<UnitInfo> group, float distance) =>
        Trips.GetSpeedValue(distance, group.Sum(unit => unit.Status.Speed), group.Count, player.Fever.IsFever(Define.FeverType.MovingSpeed));

    // --- The way home

    public static Vector3 ReadPlace(Call call)
    {
        var (x, y, z) = call.Body.Read<Place>("pos");
        var place = new Vector3(x, y, z);
        return place.Length() <= Edge ? place : throw Refusal.Wrong("nobody can stand there");
    }

    /// <summary>Those who still live walk home, as fast as they came.</summary>
    /// <param name="share">The part of the usual time that the way out took.</param>
    public static void TurnHome(User player, ReturnType type, int groupId, IEnumerable<int> units, Vector3 from, float share, DateTimeOffset now)
    {
        var alive = units.Where(id => player.GetUnit(id) is not null).ToList();
        if (alive.Count == 0) return;
        var way = new ReturnInfo
        {
            GroupId = groupId,
            ReturnType = type,
            UnitIds = alive,
            StartPosition = from,
            StartedTime = now,
            TotalTime = Math.Max(0, (int)(Map.Pace * from.Length() * share)),
        };
        player.Map.ReturnData.Add(way);
        // Wounds heal at home.
        foreach (var unit in alive.Select(player.GetUnit)) unit!.Status.HealTime = now.AddSeconds(way.TotalTime);
    }

    // --- What ends by the clock

    public static void BringUpToNow(PlayerDocument document, DateTimeOffset now)
    {
        HuntOperations.FightForgotten(document, now, _patience);
        BringUpToNow(document.Player, now);
    }

    static void BringUpToNow(User player, DateTimeOffset now)
    {
        var map = player.Map;
        map.ReturnData.RemoveAll(way => way.StartedTime.AddSeconds(way.TotalTime) <= now);
        foreach (var point in map.LootPoints)
            if (point.StartedTime is { } since && since.AddSeconds(point.GetWait(map)) <= now) LootPoints.Restore(point);
        if (map.Boss.StartedTime is { } struck && struck.AddSeconds(Define.RaidBossRecoveryTime) <= now) map.Boss = new();
    }
}
