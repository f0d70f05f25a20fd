namespace Server;

/// <summary>What is done with single creatures: names, groups, growth, and letting them go.</summary>
public static class CreatureOperations
{
    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/character-name-change"] = call => Herd.Get(call, call.Body.Int("id")).Name = Names.Read(call, Define.ShortestUnitName);
        api["user/character-favorite-add"] = AddFavorite;
        api["user/character-favorite-remove"] = RemoveFavorite;
        api["user/character-remove"] = Remove;
        api["user/character-update"] = Update;
        api["user/character-boost-growth"] = BoostGrowth;
        api["user/use-golden-meat"] = UseGoldenMeat;
        api["user/tag-set-character"] = SetTag;
        api["user/tag-set-name"] = Tags.SetName;
        api["user/green-pheromone-use"] = GreenPheromone.Use;
    }

    static void AddFavorite(Call call)
    {
        var id = call.Body.Int("id");
        if (call.Player.GetUnit(id) is null && !call.Player.IsIcedUnit(id)) throw Refusal.Wrong($"no creature {id}");
        if (!call.Player.FavoriteUnitList.Contains(id)) call.Player.FavoriteUnitList.Add(id);
        call.Include(nameof(User.FavoriteUnitList));
    }

    static void RemoveFavorite(Call call)
    {
        call.Player.FavoriteUnitList.Remove(call.Body.Int("id"));
        call.Include(nameof(User.FavoriteUnitList));
    }

    static void Remove(Call call)
    {
        var (food, gone) = (0, Known(call));
        foreach (var unit in gone)
        {
            if (call.Player.IsAway(unit.Id)) throw Refusal.Wrong($"creature {unit.Id} is away");
            food += Feeding.PayOnLeaving(call, unit);
            Herd.Remove(call, unit);
            Purse.Give(call.Player, Define.ItemType.Bone, Battles.GetBones(unit));
        }
        if (gone.Exists(unit => unit.IsGrowthCompleted) && call.Player.UnitDatas.Count(unit => unit.IsGrowthCompleted) < Breeding.KeptAtHome)
            throw Refusal.Short("too few would be left");
        call.Send("ConsumedFood", food);
    }

    /// <summary>The living among the ids of the request; others are passed over.</summary>
    static List<UnitInfo> Known(Call call) =>
        [.. call.Body.Ints("ids").Distinct().Select(call.Player.GetUnit).OfType<UnitInfo>()];

    /// <summary>Reports of what grew or healed on screen. The client has changed its records already.</summary>
    static void Update(Call call)
    {
        call.Send("ConsumedFood", Known(call).Sum(unit => Feeding.Report(call, unit)));
        call.LeaveOut("ChangedCharacters");
    }

    static void BoostGrowth(Call call)
    {
        var unit = Herd.Get(call, call.Body.Int("id"));
        var withTicket = call.Body.Bool("useTicket");
        if (withTicket) Feeding.Settle(call);
        // It may have grown up just now, and then it costs nothing.
        if (unit.IsGrowthCompleted) return;
        if (withTicket) Purse.Take(call, Define.ItemType.GoldTicket, unit.Growth!.GetBoostPrice());
        else if (unit.Growth!.BoostCount > 0) throw Refusal.Wrong("a video boosts growth only once");
        Feeding.Boost(call, unit);
    }

    static void UseGoldenMeat(Call call)
    {
        var unit = Herd.Get(call, call.Body.Int("id"));
        if (unit.IsGrowthCompleted) return;
        Purse.Take(call, Define.ItemType.GoldenMeat, 1);
        Feeding.GrowAtOnce(call, unit);
    }

    static void SetTag(Call call)
    {
        Herd.Get(call, call.Body.Int("id")).Tag = Tags.Read(call);
        // The record would put the creature's growth on screen back to what we know of it.
        call.LeaveOut("ChangedCharacters");
    }
}
