namespace Server;

/// <summary>The heart of a tribe's land: its workshop, and the end that the leader can give it.</summary>
public static class Warehouses
{
    public static readonly Alarm Fall = new("fall", (field, warehouse) => Structures.Remove(field, warehouse));

    static TribeProperty Rules => DataRepository.Instance.TribeData;

    public static ComponentData Make() => new WarehouseComponentData
    {
        Craft = Enumerable.Range(0, Rules.CraftMaxLine).ToDictionary(line => line, _ => new List<CraftingInfo>()),
        OccupyTiles = [],
    };

    /// <summary>The tribe's own record says where it is.</summary>
    public static void Note(Field field, string tribe, int index) => field.Changes.Record(desk => desk.Find<Tribe>(tribe)?.WarehouseField = index);

    /// <summary>Begins the countdown, or ends it.</summary>
    public static void Countdown(Field field, Thing warehouse)
    {
        var data = (WarehouseComponentData)warehouse.Kind;
        data.KillSwitchStartTime = data.KillSwitchStartTime is null ? field.Now : null;
        if (data.KillSwitchStartTime is null) field.Stop(warehouse, Fall);
        else field.Set(warehouse, Fall, Rules.WarehouseKillSwitchTime);
        field.Say(new WarehouseKillSwitchUpdateMessage { TargetEntityId = warehouse.Id, KillSwitchStartTime = data.KillSwitchStartTime });
        field.Changes.Keep(warehouse);
    }
}

/// <summary>The lines on which a tribe makes things, one after the other on each.</summary>
public static class CraftLines
{
    public static readonly Alarm Done = new("craft", Finish);

    static Dictionary<int, List<CraftingInfo>> LinesOf(Thing warehouse) => ((WarehouseComponentData)warehouse.Kind).Craft!;

    static CraftingData RecipeOf(CraftingInfo piece) => DataRepository.Instance.TribeData.CraftTable[piece.ItemType];

    /// <param name="now">The field of the warehouse may stand still meanwhile.</param>
    public static void Add(Field field, Thing warehouse, int line, TribeItemType type, DateTimeOffset now)
    {
        TakeOut(field, warehouse, now);
        var pieces = LinesOf(warehouse)[line];
        pieces.Add(new() { ItemType = type, StartTime = pieces.Count == 0 ? now : null });
        Show(field, warehouse);
    }

    public static void Cancel(Field field, Thing warehouse, int line, int index, DateTimeOffset now)
    {
        var pieces = LinesOf(warehouse)[line];
        pieces.RemoveAt(index);
        if (index == 0) pieces.FirstOrDefault()?.StartTime = now;
        Show(field, warehouse);
    }

    /// <summary>What is not ready yet ends with the warehouse, and its materials are there again.</summary>
    public static void GiveBack(Field field, Thing warehouse)
    {
        foreach (var piece in LinesOf(warehouse).Values.SelectMany(line => line))
            foreach (var (type, amount) in RecipeOf(piece).Materials) Stock.Add(field, warehouse.Tribe, type, amount);
    }

    static void Show(Field field, Thing warehouse)
    {
        var ends = LinesOf(warehouse).Values.Where(line => line.Count > 0).Select(line => line[0].StartTime!.Value + RecipeOf(line[0]).Time).ToList();
        if (ends.Count > 0) field.Set(warehouse, Done, ends.Min());
        else field.Stop(warehouse, Done);
        field.Say(new WarehouseCraftUpdateMessage { TargetEntityId = warehouse.Id, Craft = LinesOf(warehouse) });
        field.Changes.Keep(warehouse);
    }

    static void Finish(Field field, Thing warehouse)
    {
        TakeOut(field, warehouse, field.Now);
        Show(field, warehouse);
    }

    /// <summary>What is ready by now goes into the store.</summary>
    static void TakeOut(Field field, Thing warehouse, DateTimeOffset now)
    {
        foreach (var line in LinesOf(warehouse).Values)
            while (line is [var piece, ..] && piece.StartTime + RecipeOf(piece).Time <= now)
            {
                line.RemoveAt(0);
                // The next one has begun when this one was ready, however late it is now.
                line.FirstOrDefault()?.StartTime = piece.StartTime + RecipeOf(piece).Time;
                Stock.Add(field, warehouse.Tribe, RecipeOf(piece).ItemType, RecipeOf(piece).Amount);
            }
    }
}

/// <summary>What belongs to a tribe as a whole.</summary>
public static class Stock
{
    public static void Add(Field field, string tribe, TribeItemType type, int amount) => field.Changes.Record(desk =>
    {
        if (desk.Find<Tribe>(tribe) is { } owner) GivingOperations.Give(owner, type, amount);
    });
}
