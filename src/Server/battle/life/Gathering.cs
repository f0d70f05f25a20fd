using System.Globalization;

namespace Server;

/// <summary>A group at a node gathers what is there, piece by piece.</summary>
public sealed class Gathering : Work
{
    public override Thing? Find(Field field, Thing group) =>
        field.BuildingAt(group.Place) is { Kind: GatheringNodeComponentData { Remaining: > 0 } } node ? node : null;

    public override TimeSpan GetPace(Thing target) => GatheringNodes.RuleOf(target).MainGatheringRate;

    public override void Begin(Field field, Thing group, Thing target)
    {
        ((GatheringNodeComponentData)target.Kind).ActiveGatherings!.Add(new() { EntityId = group.Id, UserId = group.Owner, StartTime = field.Now.UtcDateTime });
        GatheringNodes.ShowGroups(field, target);
    }

    public override void Do(Field field, Thing group, Thing target)
    {
        var node = (GatheringNodeComponentData)target.Kind;
        var count = Math.Min(GatheringNodes.MainOf(target).Count, node.Remaining);
        node.ActiveGatherings!.Find(gathering => gathering.EntityId == group.Id)!.MainGatherCount += count;
        node.Remaining -= count;
        field.Changes.Stir(target);
        GatheringNodes.Tick(field, target, group, count);
        if (node.Remaining == 0) GatheringNodes.Exhaust(field, target);
    }

    /// <summary>Whoever leaves takes along what was gathered; with a fallen group it is lost.</summary>
    public override void End(Field field, Thing group, Thing? target)
    {
        if (target is null) return;
        if (group.Hp > 0) GatheringNodes.Pay(field, target, group.Id);
        if (((GatheringNodeComponentData)target.Kind).ActiveGatherings!.RemoveAll(gathering => gathering.EntityId == group.Id) > 0)
            GatheringNodes.ShowGroups(field, target);
    }
}

/// <summary>The places where goods are gathered.</summary>
public static class GatheringNodes
{
    /// <summary>Each tick costs every player on the field a request.</summary>
    static readonly TimeSpan _betweenTicks = TimeSpan.FromSeconds(10);

    static readonly Dictionary<GatheringType, (TribeItemType Item, QuestConditionType Counter)> _goods = new()
    {
        [GatheringType.Wood] = (TribeItemType.Wood, QuestConditionType.TRIBE_GATHERING_WOOD),
        [GatheringType.Stone] = (TribeItemType.Stone, QuestConditionType.TRIBE_GATHERING_STONE),
        [GatheringType.RealMetal] = (TribeItemType.RealMetal, QuestConditionType.TRIBE_GATHERING_METAL),
        [GatheringType.Fishing] = (TribeItemType.BaseMoveTicket, QuestConditionType.TRIBE_FISHING),
    };

    public static GatheringNodeProperty RuleOf(Thing node) =>
        DataRepository.Instance.TribeData.GatheringNodeProperties[((GatheringNodeComponentData)node.Kind).NodeType];

    public static (TribeItemType Item, int Count) MainOf(Thing node)
    {
        var item = _goods[((GatheringNodeComponentData)node.Kind).NodeType].Item;
        return (item, RuleOf(node).GatherableItemsCountAndProbabilities.TryGetValue(item, out var rule) ? rule.Item1 : 1);
    }

    // --- Where they are

    public static void Add(Field field, GatheringType type)
    {
        var rule = DataRepository.Instance.TribeData.GatheringNodeProperties[type];
        if (FindPlace(field, type) is not { } place) return;
        var node = field.Make(new GatheringNodeComponentData { NodeType = type, Level = field.Chance.Next(1, rule.MaxLevel + 1) }, "", "", place);
        var data = (GatheringNodeComponentData)node.Kind;
        data.Capacity = data.Remaining = (int)(data.Level * rule.CapacityPerLevel / rule.MainGatheringRate) * MainOf(node).Count;
        field.Add(node);
        field.Say(new GatherNodeSpawnMessage { EntityData = node.Data, GatheringNodeData = data });
    }

    /// <summary>As far as can be from others of its kind, of a few places drawn.</summary>
    static TilePosition? FindPlace(Field field, GatheringType type)
    {
        const int Draws = 12;
        var others = field.Things.Where(thing => thing.Kind is GatheringNodeComponentData node && node.NodeType == type).Select(thing => thing.Place).ToList();
        return Enumerable.Range(0, Draws).Select(_ => PlayerBases.FindPlace(field)).OfType<TilePosition>()
            .OrderByDescending(place => others.Count == 0 ? 0 : others.Min(other => other.DistanceTo(place))).Cast<TilePosition?>().FirstOrDefault();
    }

    public static void Return(Field field, Comeback comeback) => Add(field, (GatheringType)comeback.Number);

    // --- What players hear and get

    public static void ShowGroups(Field field, Thing node)
    {
        field.Changes.Stir(node);
        if (field.Find(node.Id) is not null)
            field.Say(new GatherNodeUpdateMessage
            {
                NodeEntityId = node.Id,
                TargetEntityIds = [.. ((GatheringNodeComponentData)node.Kind).ActiveGatherings!.Select(gathering => gathering.EntityId)],
            });
    }

    public static void Tick(Field field, Thing node, Thing group, int count)
    {
        if (field.Now - node.Notes.Acted < _betweenTicks) return;
        node.Notes.Acted = field.Now;
        field.Say(new GatherTickMessage { NodeEntityId = node.Id, TargetEntityId = group.Id, GatheredItemType = MainOf(node).Item, GatheredAmount = count });
    }

    /// <summary>What the group has gathered so far comes with a report.</summary>
    public static void Pay(Field field, Thing node, int group)
    {
        var gathering = ((GatheringNodeComponentData)node.Kind).ActiveGatherings!.Find(gathering => gathering.EntityId == group);
        if (gathering is not { MainGatherCount: > 0 }) return;
        var count = gathering.MainGatherCount;
        gathering.MainGatherCount = 0;
        var main = MainOf(node).Item;
        var goods = new List<Item> { FieldReport.ToItem(main, count) };
        foreach (var (type, (amount, chance)) in RuleOf(node).GatherableItemsCountAndProbabilities.Where(item => item.Key != main))
            if (Enumerable.Range(0, count).Count(_ => field.Chance.NextDouble() < chance) is > 0 and var finds)
                goods.Add(FieldReport.ToItem(type, finds * amount));
        new FieldReport(field, FieldInboxType.Personal_Gathering_Reward).At("", node.Place).Reward(goods).Send(gathering.UserId!);
        FieldCounters.Add(field, gathering.UserId!, _goods[((GatheringNodeComponentData)node.Kind).NodeType].Counter, count);
        field.Changes.Keep(node);
    }

    public static void Exhaust(Field field, Thing node)
    {
        var data = (GatheringNodeComponentData)node.Kind;
        foreach (var gathering in data.ActiveGatherings!.ToList()) Pay(field, node, gathering.EntityId);
        data.ActiveGatherings!.Clear();
        field.Remove(node);
        field.Say(new RemoveEntityMessage { EntityId = node.Id });
        Comebacks.Await(field, nameof(GatheringNodes), DataRepository.Instance.TribeData.GatheringNodeRest, (int)data.NodeType);
        Places.Review(field, node.Place);
    }
}

/// <summary>Wild groups that stand about. They fight whoever comes to them.</summary>
public static class Beasts
{
    public const int Count = 6;

    static TribeProperty Rules => DataRepository.Instance.TribeData;

    public static void Add(Field field, int number)
    {
        if (PlayerBases.FindPlace(field) is not { } place) return;
        var level = field.Chance.Next(Rules.NPCLeastLevel, Rules.NPCMostLevel + 1);
        Groups.Spawn(field, new NPCUnitGroupComponentData { Level = level, Skin = Groups.ToWire(Neighbour.Dress(level, field.Chance)) },
            $"{PlayedLife.BeastPrefix}{number}", "", place, PlayedLife.Grow(level), []);
    }

    public static void Return(Field field, Comeback comeback) => Add(field, comeback.Number);

    public static void Return(Field field, Thing beast) =>
        Comebacks.Await(field, nameof(Beasts), Rules.NPCRest, int.Parse(beast.Owner[PlayedLife.BeastPrefix.Length..], CultureInfo.InvariantCulture));
}
