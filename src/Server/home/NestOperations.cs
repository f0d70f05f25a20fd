namespace Server;

/// <summary>Nests: where they stand, who sits in them, and what makes a pair quicker or luckier.</summary>
public static class NestOperations
{
    const NestLock AllLocks = NestLock.Egg | NestLock.Zorvik | NestLock.Pheromone;

    /// <summary>A nest and who shall sit in it; 0 leaves a slot empty.</summary>
    record Seats(int Item1, int Item2, int Item3);

    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/nest-set"] = Set;
        api["user/nest-add"] = Add;
        api["user/nest-upgrade"] = Upgrade;
        api["user/nest-move"] = Move;
        api["user/nest-lock"] = Lock;
        api["user/nest-auto-pheromone"] = SetAutoPheromone;
        api["user/nest-boost-mutation"] = call => Boost(call, FeverEffectType.Mutation_Nest);
        api["user/nest-boost-mating"] = call => Boost(call, FeverEffectType.Mating_Nest);
        api["user/nest-boost-pheromone"] = UsePheromones;
        api["user/use-golden-pheromone"] = UseGoldenPheromone;
        api["user/tag-set-nest"] = call => Nesting.Get(call, call.Body.Int("id")).Tag = Tags.Read(call);
    }

    /// <summary>All entries are one change, so a creature may move from one nest to another.</summary>
    static void Set(Call call)
    {
        var seats = call.Body.Read<Seats[]>("nestInfo");
        foreach (var id in seats.SelectMany(seat => new[] { seat.Item2, seat.Item3 }).Where(id => id != 0))
            if (!Herd.Get(call, id).IsGrowthCompleted || call.Player.IsAway(id))
                throw Refusal.Wrong($"creature {id} cannot sit in a nest");

        foreach (var (nest, first, second) in seats) Nesting.Seat(call, Nesting.Get(call, nest), first, second);
        var seated = call.Player.NestDatas.SelectMany(nest => new[] { nest.Slot1UnitId, nest.Slot2UnitId }).Where(id => id != 0).ToList();
        if (seated.Count != seated.Distinct().Count()) throw Refusal.Wrong("a creature sits twice");
        foreach (var seat in seats) Nesting.Couple(call, Nesting.Get(call, seat.Item1));
    }

    static void Add(Call call)
    {
        var player = call.Player;
        var place = ReadPlace(call);
        if (IsTaken(player, place)) throw Refusal.Wrong($"place {place} is taken");
        if (player.NestDatas.Count >= Breeding.MaxEggCount(player) || !Breeding.CanBuildNest(player))
            throw Refusal.Short("no more nests at this level");

        if (call.Body.Bool("reward")) PayWithVideo(call);
        else PayWithGoods(call);
        var nest = new NestData { Id = ++player.NestCounter, PositionIndex = place };
        player.NestDatas.Add(nest);
        call.Send("AddedNest", nest);
    }

    /// <summary>The lesson builds without asking what things cost, so there it takes what is left.</summary>
    static void PayWithGoods(Call call)
    {
        var (player, thatch, food) = (call.Player, DataRepository.Instance.ConstantsData.NestBuildThatchCost, Breeding.NestFoodCost(call.Player));
        if (!player.IsNestLessonOver)
        {
            thatch = Math.Min(thatch, player.GetItem(Define.ItemType.Thatch));
            food = (int)Math.Min(food, player.Food);
        }
        Purse.Take(call, Define.ItemType.Thatch, thatch);
        Purse.TakeFood(call, food);
    }

    static int ReadPlace(Call call)
    {
        var place = call.Body.Int("pos");
        return place >= 0 && place < Define.NestPositions.Count ? place : throw Refusal.Wrong($"no place {place}");
    }

    static bool IsTaken(User player, int place) => player.NestDatas.Any(nest => nest.PositionIndex == place);

    static void PayWithVideo(Call call)
    {
        if (call.Player.NestRVCount >= Breeding.FreeNestsPerDay) throw Refusal.Short("no more nests by video today");
        call.Player.NestRVCount++;
        if (call.Body.Bool("useTicket")) Purse.Take(call, Define.ItemType.GoldTicket, 1);
    }

    static void Upgrade(Call call)
    {
        var nest = Nesting.Get(call, call.Body.Int("id"));
        Purse.Pay(call, DataRepository.Instance.ConstantsData.NestUpgradeItemValue, nest.NestLevel + 1);
        nest.NestLevel++;
        call.Player.Record.NestMaxLevel = Math.Max(call.Player.Record.NestMaxLevel, nest.NestLevel);
    }

    static void Move(Call call)
    {
        var (nest, place) = (Nesting.Get(call, call.Body.Int("id")), ReadPlace(call));
        if (!IsTaken(call.Player, place)) nest.PositionIndex = place;
    }

    static void Lock(Call call)
    {
        var state = (NestLock)call.Body.Int("lock");
        if ((state & ~AllLocks) != 0) throw Refusal.Wrong($"no lock {state}");
        Nesting.Get(call, call.Body.Int("id")).LockState = state;
    }

    static void SetAutoPheromone(Call call)
    {
        foreach (var (id, isOn) in call.Body.Read<Dictionary<int, bool>>("nests")) Nesting.Get(call, id).AutoPheromone = isOn;
    }

    static void Boost(Call call, FeverEffectType effect)
    {
        if (call.Body.Bool("useTicket")) Purse.Take(call, Define.ItemType.GoldTicket, 1);
        Boost(call, call.Body.Int("id"), call.Body.Bool("isLayEgg"), effect);
    }

    static void UsePheromones(Call call)
    {
        // Nests that take one by themselves may have been quicker than the player.
        var left = call.Player.GetItem(Define.ItemType.Pheromone);
        if (call.IsTooLate(left == 0)) return;
        foreach (var (id, isLaid) in call.Body.Read<Dictionary<int, bool>>("nestInfo").Take(left))
        {
            Purse.Take(call, Define.ItemType.Pheromone, 1);
            Boost(call, id, isLaid, Nesting.Pheromone);
        }
    }

    /// <summary>With an egg in the nest already, the parents rest from it and the boost is for the next one.</summary>
    static void Boost(Call call, int id, bool isLaid, FeverEffectType effects)
    {
        var (nest, pair) = GetPair(call, id);
        // Another window may have given the pair a golden pheromone, and its egg stays what it is.
        isLaid = (isLaid || nest.EggStatus is { } egg && Heredity.IsGolden(egg)) && Nesting.IsLaid(nest, call.Now);
        if (isLaid) Nesting.Rest(call, nest);
        Nesting.Boost(call, pair, effects);
        if (!isLaid) Nesting.Breed(call, nest, pair);
    }

    static (NestData, UnitInfo[]) GetPair(Call call, int id)
    {
        var nest = Nesting.Get(call, id);
        return (nest, Nesting.Pair(call.Player, nest) ?? throw Refusal.Wrong($"nest {id} has no pair"));
    }

    static void UseGoldenPheromone(Call call)
    {
        var (nest, pair) = GetPair(call, call.Body.Int("nestId"));
        // It came while the game was asking, and stays what it is.
        if (call.IsTooLate(Nesting.IsLaid(nest, call.Now))) return;
        Purse.Take(call, Define.ItemType.GoldenPheromone, 1);
        foreach (var parent in pair) parent.CanActionTime = call.Now;
        nest.EggStatus!.CreatedTime = call.Now;
        Heredity.BreedGolden(nest.EggStatus, pair[0], pair[1]);
    }
}
