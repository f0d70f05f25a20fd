namespace Server;

/// <summary>Creatures in the ice take no room at home. The client moves them between its lists by itself.</summary>
public static class IceBoxOperations
{
    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/character-freeze"] = Freeze;
        api["user/character-melt"] = Melt;
    }

    static List<(int Unit, int Place)> Pairs(Call call)
    {
        var (units, places) = (call.Body.Ints("id"), call.Body.Ints("pos"));
        if (units.Length != places.Length) throw Refusal.Wrong("a place for each creature");
        if (places.Any(place => place < 0 || place >= call.Player.IceUnitDatas.Count)) throw Refusal.Wrong("no such place");
        return [.. units.Zip(places)];
    }

    static void Freeze(Call call)
    {
        foreach (var (id, place) in Pairs(call))
        {
            var unit = Herd.Get(call, id);
            if (call.Player.IceUnitDatas[place] is not null) throw Refusal.Wrong($"place {place} is taken");
            if (!unit.IsGrowthCompleted || call.Player.IsAway(id) || call.Player.NestDatas.Any(nest => nest.IsContain(id)))
                throw Refusal.Wrong($"creature {id} cannot be frozen now");
            call.Player.UnitDatas.Remove(unit);
            call.Player.IceUnitDatas[place] = unit;
            Ice.Freeze(unit, call.Now);
        }
    }

    static void Melt(Call call)
    {
        var pairs = Pairs(call);
        if (Herd.IsTooLate(call, pairs.Count)) return;
        foreach (var (id, place) in pairs)
        {
            if (call.Player.IceUnitDatas[place] is not { } unit || unit.Id != id) throw Refusal.Wrong($"creature {id} is not at {place}");
            call.Player.IceUnitDatas[place] = null;
            call.Player.UnitDatas.Add(unit);
            Ice.Thaw(unit, call.Now);
        }
    }

    /// <summary>An ice box from the inventory is one place more.</summary>
    public static void Extend(Call call)
    {
        Purse.Take(call, Define.ItemType.IceBox, 1);
        call.Player.IceBoxCount++;
        call.Player.IceUnitDatas.Add(null);
    }
}
