namespace Server;

/// <summary>Hunts. They are no matter of luck: the forecast that the player saw comes true, and nobody is hurt.</summary>
public static class HuntOperations
{
    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/hunt-start"] = Start;
        api["user/hunt-battle"] = Fight;
        api["user/hunt-cancel"] = Cancel;
    }

    static void Start(Call call)
    {
        var (player, target) = (call.Player, call.Body.Int("targetIndex"));
        var group = Expeditions.ReadGroup(call, Trips.GroupSize(player));
        if (player.GetHuntingUnitGroupCount() >= Trips.MostHunts) throw Refusal.Short($"{Trips.MostHunts} groups are out");
        if (!IsThere(player, target)) throw Refusal.Wrong($"no prey {target}");
        if (player.Map.HuntingData.Exists(hunt => hunt.TargetIndex == target)) throw Refusal.Wrong($"prey {target} is hunted already");

        var hunt = new HuntInfo
        {
            GroupId = ++player.Map.UnitGroupCounter,
            UnitIds = [.. group.Select(unit => unit.Id)],
            MapLevel = player.Map.GetSafeLevel(),
            TargetIndex = target,
            Position = Expeditions.ReadPlace(call),
            IsMovingFever = player.Fever.IsFever(Define.FeverType.MovingSpeed),
            IsFoodFever = player.Fever.IsFever(Define.FeverType.Food),
            FoodScale = Hunting.GetFoodScale(player),
            StartedTime = call.Now,
        };
        hunt.SpeedValue = Expeditions.GetSpeedValue(player, group, hunt.GetTarget().GetDistance());
        player.Map.HuntingData.Add(hunt);
        player.Map.Record.StartHuntingCount++;
        Counters.Add(player, QuestConditionType.HUNT_TRY);
        call.Include(nameof(User.Map));
        call.Send("huntGroupId", hunt.GroupId);
    }

    /// <summary>Gold prey comes and goes with the adventure.</summary>
    static bool IsThere(User player, int target) => target >= Hunting.FirstGold
        ? target - Hunting.FirstGold < FieldRepository.Instance.GetMiniGameTargets(player).Length && DataRepository.Event.IsOngoing(EventType.Adventure)
        : target >= 0 && target < FieldRepository.Instance.GetFieldEnemies(player).Length;

    static HuntInfo? Find(Call call) => call.Player.Map.HuntingData.Find(hunt => hunt.GroupId == call.Body.Int("id"));

    static void Fight(Call call)
    {
        var hunt = Find(call) ?? throw Refusal.Wrong("nobody hunts under this number");
        if (hunt.GetRemainTime() > Expeditions.Tolerance) throw Refusal.Wrong("the group is still under way");
        var points = new HashSet<EventType>();
        call.Include(nameof(User.Map), nameof(User.RewardDatas));
        call.Send("win", Fight(call.Document!, hunt, Expeditions.ReadPlace(call), call.Now, points));
        EventOperations.Send(call, points);
    }

    static DateTimeOffset ArrivalOf(HuntInfo hunt) => hunt.StartedTime.AddSeconds(hunt.GetTotalTime());

    /// <summary>Fights for all who have reached their prey. Answers the events that gained by it.</summary>
    public static HashSet<EventType> FightArrived(PlayerDocument document, DateTimeOffset now)
    {
        var points = new HashSet<EventType>();
        foreach (var hunt in document.Player.Map.HuntingData.FindAll(hunt => ArrivalOf(hunt) <= now)) Settle(document, hunt, now, points);
        return points;
    }

    /// <summary>Whoever has waited this long at the prey was forgotten, and went home at that time.</summary>
    public static void FightForgotten(PlayerDocument document, DateTimeOffset now, TimeSpan patience)
    {
        foreach (var hunt in document.Player.Map.HuntingData.FindAll(hunt => ArrivalOf(hunt) + patience <= now))
            Settle(document, hunt, ArrivalOf(hunt) + patience, []);
    }

    static void Settle(PlayerDocument document, HuntInfo hunt, DateTimeOffset time, HashSet<EventType> points)
    {
        if (IsThere(document.Player, hunt.TargetIndex)) Fight(document, hunt, hunt.Position, time, points);
        else TurnHome(document.Player, hunt, hunt.Position, time);
    }

    static bool Fight(PlayerDocument document, HuntInfo hunt, Vector3 from, DateTimeOffset now, HashSet<EventType> points)
    {
        var (player, prey) = (document.Player, hunt.GetTarget());
        var isWon = Hunting.IsSuccess(prey, hunt.UnitIds.Select(id => player.GetUnit(id)?.Status));
        List<Item> loot = isWon ? Collect(player, hunt, prey) : [];
        Reports.Add(player, new RewardData
        {
            RewardType = Define.RewardType.Hunt,
            IsWin = isWon,
            RewardItemList = Reports.Count(loot),
            TargetImageData = [prey.TargetType, prey.TargetColor],
            EnemyBattleData = [isWon ? 1 : 0, 0, 0],
            UnitBattleData = [0, 0, 0],
        });
        if (isWon)
        {
            player.Map.Record.HuntingWinCount++;
            Counters.Add(player, QuestConditionType.HUNT_SUCCESS);
            points.UnionWith(EventPoints.AddHunt(document, loot));
        }
        else player.Map.Record.FailHuntingCount++;
        TurnHome(player, hunt, from, now);
        return isWon;
    }

    static List<Item> Collect(User player, HuntInfo hunt, FieldEnemy prey)
    {
        if (prey.UnitType == FieldEnemyType.MINIGAME)
        {
            if (player.Map.DailyCoin >= DataRepository.Event.MiniGameData.DailyGetCoinCount) return [];
            player.Map.DailyCoin++;
            return [new Item(Define.ItemType.MiniGameCoin, 1)];
        }
        var food = (int)MathF.Round(Hunting.GetFood(prey, hunt.MapLevel) * hunt.FoodScale);
        return [new Item(Define.ItemType.Food, food), .. Hunting.Resources
            .Select(type => (Type: type, Most: Hunting.GetMost(type, hunt.MapLevel, hunt.TargetIndex))).Where(resource => resource.Most > 0)
            .Select(resource => new Item(resource.Type,
                Hunting.Raise(Random.Shared.Next(1, resource.Most + 1), Hunting.GetResourceScale(player, resource.Type))))];
    }

    /// <summary>The battle may have ended the hunt just before; then the reply tells how things stand.</summary>
    static void Cancel(Call call)
    {
        call.Include(nameof(User.Map));
        if (Find(call) is { } hunt) TurnHome(call.Player, hunt, Expeditions.ReadPlace(call), call.Now);
    }

    static void TurnHome(User player, HuntInfo hunt, Vector3 from, DateTimeOffset now)
    {
        player.Map.HuntingData.Remove(hunt);
        Expeditions.TurnHome(player, ReturnType.HUNT, hunt.GroupId, hunt.UnitIds, from, hunt.GetTotalTime() / hunt.GetTarget().GetDistance(), now);
    }
}
