namespace Server.Tests;

/// <summary>Counts creatures and goods after each deed, and compares the records with the tribe map and with what is told of it.</summary>
sealed class Ledger(Realm realm, Deeds deeds)
{
    /// <summary>They come from the tribe map, and nothing at home uses them up.</summary>
    public static readonly Define.ItemType[] Gathered =
        [(Define.ItemType)TribeItemType.Wood, (Define.ItemType)TribeItemType.Stone, (Define.ItemType)TribeItemType.RealMetal];

    readonly Dictionary<string, Dictionary<int, string>> _herds = [];
    readonly Dictionary<(string, Define.ItemType), int> _goods = [];
    int _checks;

    /// <summary>How often somebody went from one place to another.</summary>
    public SortedDictionary<string, int> Moves { get; } = [];

    /// <summary>The first thing that is wrong.</summary>
    public async Task<string?> Check()
    {
        // Map and records tell each other what is new.
        if (deeds.IsAnybodyOnMap) await realm.Battle.Tick();
        if (realm.Errors.FirstOrDefault() is { } error) return error;
        foreach (var actor in deeds.Actors)
            if (CountHerd(actor).Concat(CountGoods(actor)).Concat(CompareWithMap(actor)).FirstOrDefault() is { } fault) return $"{actor}: {fault}";
        // These take longer.
        if (++_checks % 20 > 0) return null;
        foreach (var actor in deeds.Actors)
            if (actor.Line is { IsOver: false } line && await line.Look() is { } difference) return $"{actor} sees on field {line.Field}: {difference}";
        return CompareTribes().FirstOrDefault();
    }

    User Find(Actor actor) => realm.Find(actor.Id)!.Player;

    List<(Field Field, Thing Thing)> ThingsOf(Actor actor) =>
        [.. realm.Fields.SelectMany(field => field.Things.Where(thing => thing.Owner == actor.Id).Select(thing => (field, thing)))];

    // --- Creatures

    IEnumerable<string> CountHerd(Actor actor)
    {
        var (player, things) = (Find(actor), ThingsOf(actor).ConvertAll(pair => pair.Thing));
        (int Id, string Where)[] all =
        [
            .. player.UnitDatas.Select(unit => (unit.Id, player.UserField.UnitGroupIds.Contains(unit.Id) ? "map" : player.IsAway(unit.Id) ? "trip" : "home")),
            .. player.DeadUnitDatas.Select(unit => (unit.Id, "tomb")),
            .. player.IceUnitDatas.OfType<UnitInfo>().Select(unit => (unit.Id, "ice")),
            .. things.Select(thing => thing.Notes.Creature).OfType<UnitInfo>().Select(unit => (unit.Id, "guard")),
            // Eggs have numbers of their own.
            .. player.EggDatas.Select(egg => (-egg.Id, "incubator")),
            .. player.RewardDatas.Select(mail => mail.RewardEgg).Concat(player.OtherRewardDatas.Select(mail => mail.RewardEgg)).OfType<EggStatus>()
                .Select(egg => (-egg.Id, "mail")),
        ];
        foreach (var twice in all.GroupBy(unit => unit.Id, unit => unit.Where).Where(unit => unit.Count() > 1))
            yield return $"{twice.Key} is there twice: {string.Join(", ", twice)}";

        var herd = all.ToDictionary(unit => unit.Id, unit => unit.Where);
        var before = _herds.GetValueOrDefault(actor.Id, herd);
        _herds[actor.Id] = herd;
        foreach (var (id, where) in before)
            if (!herd.ContainsKey(id) && !deeds.MayGo(id, where)) yield return $"{id} has gone, who was at: {where}";
        foreach (var (id, where) in herd)
            if (before.GetValueOrDefault(id, "nowhere") is var old && old != where) Moves[$"{old} > {where}"] = Moves.GetValueOrDefault($"{old} > {where}") + 1;
        foreach (var id in player.NestDatas.SelectMany(nest => new[] { nest.Slot1UnitId, nest.Slot2UnitId }))
            if (id != 0 && herd.GetValueOrDefault(id) != "home") yield return $"{id} sits in a nest and is at: {herd.GetValueOrDefault(id)}";

        int[] groups = [.. things.Select(thing => thing.Kind).OfType<UnitGroupComponentData>().SelectMany(group => group.UnitIds!).Order()];
        int[] noted = [.. player.UserField.UnitGroupIds.Order()];
        if (!groups.SequenceEqual(noted)) yield return $"{string.Join(',', groups)} are on the map, and {string.Join(',', noted)} in the record";
    }

    // --- Goods

    IEnumerable<string> CountGoods(Actor actor)
    {
        foreach (var type in Gathered)
        {
            var amount = Count(actor, type);
            var before = _goods.GetValueOrDefault((actor.Id, type), amount);
            _goods[(actor.Id, type)] = amount;
            // What groups have in their hands is lost when they fall, and the last seconds of it with the server.
            if (amount < before && !deeds.HasLived && !deeds.HasDied || amount > before && !deeds.HasLived) yield return $"{before} {type} became {amount}";
        }
    }

    /// <summary>In stock, in letters, and in the hands of those who gather.</summary>
    int Count(Actor actor, Define.ItemType type)
    {
        var player = Find(actor);
        var letters = player.FieldInboxMessages.Where(report => !report.IsClaimed).SelectMany(report => report.Rewards ?? [])
            .Select(reward => Json.Read<Item>(reward)!);
        var nodes = realm.Fields.SelectMany(field => field.Things)
            .Where(thing => thing.Kind is GatheringNodeComponentData && (Define.ItemType)GatheringNodes.MainOf(thing).Item == type);
        return player.GetItem(type) + letters.Where(item => item.Type == type).Sum(item => item.Amount)
            + player.OtherRewardDatas.Where(mail => mail.RewardType == (int)type).Sum(mail => mail.RewardValue)
            + nodes.SelectMany(node => ((GatheringNodeComponentData)node.Kind).ActiveGatherings!).Where(gathering => gathering.UserId == actor.Id)
                .Sum(gathering => gathering.MainGatherCount);
    }

    // --- Records and map

    IEnumerable<string> CompareWithMap(Actor actor)
    {
        // Without guests the map hears of it when the next one comes.
        if (!deeds.IsAnybodyOnMap) yield break;
        var (player, things) = (Find(actor), ThingsOf(actor));
        var (record, homes) = (player.UserField, things.FindAll(pair => pair.Thing.Kind is PlayerBaseComponentData));
        if (homes.Count > 1) yield return $"{homes.Count} bases";
        if (record.BaseLocation?.FieldIndex != homes.FirstOrDefault().Field?.Index)
            yield return $"the base stands on field {homes.FirstOrDefault().Field?.Index}, and on {record.BaseLocation?.FieldIndex} in the record";
        foreach (var (_, home) in homes)
            if (((PlayerBaseComponentData)home.Kind).Trophy is var trophies && trophies != record.Trophy)
                yield return $"{trophies} trophies, and {record.Trophy} in the record";
        foreach (var (_, thing) in things)
            if ((thing.IsGroup || thing.Kind is PlayerBaseComponentData) && thing.Tribe != (player.TribeId ?? ""))
                yield return $"{thing.Id} belongs to '{thing.Tribe}', and its owner to '{player.TribeId}'";

        var guarded = things.Where(pair => pair.Thing.IsDefender).Select(pair => (pair.Thing, Home: pair.Field.BuildingAt(pair.Thing.Place))).ToList();
        foreach (var (guard, home) in guarded)
            if (home?.Kind is not PlayerBaseComponentData { DefenceUnitEntityIds: { } guards } || !guards.Contains(guard.Id))
                yield return $"{guard.Id} guards nothing";
        var support = guarded.Count(pair => pair.Home!.Owner != actor.Id);
        if (record.SupportBaseCount != support) yield return $"{support} guards at mates' bases, and {record.SupportBaseCount} in the record";
    }

    IEnumerable<string> CompareTribes()
    {
        if (!deeds.IsAnybodyOnMap || realm.Map is not { } map) yield break;
        var tribes = realm.Tribes.ToDictionary(tribe => tribe.Data.Id);
        foreach (var field in map.Fields)
        {
            foreach (var thing in field.Things)
                if (thing.Tribe != "" && !tribes.ContainsKey(thing.Tribe)) yield return $"{thing.Id} on field {field.Index} belongs to a tribe that has gone";
                // What somebody has built for a tribe stays there.
                else if ((thing.IsGroup || thing.Kind is PlayerBaseComponentData) && PlayedLife.IsPlayer(thing.Owner)
                    && !deeds.Actors.Exists(actor => actor.Id == thing.Owner))
                    yield return $"{thing.Id} on field {field.Index} belongs to a player who has gone";
            foreach (var tile in field.Tiles)
                if (tile.IsOccupied && !field.Warehouses.ContainsKey(tile.OccupyingTribeID!))
                    yield return $"{tile.Pos} on field {field.Index} belongs to a tribe without a warehouse there";
        }
        foreach (var (id, tribe) in tribes)
            if (map.FindWarehouse(id)?.Field.Index is var where && tribe.WarehouseField != (where ?? 0))
                yield return $"{tribe.Data.Name} has its warehouse on field {where}, and on {tribe.WarehouseField} in the record";
    }
}
