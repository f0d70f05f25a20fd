namespace Server;

/// <summary>What follows when a structure has no hit points left.</summary>
public static class Ruins
{
    static TribeProperty Rules => DataRepository.Instance.TribeData;

    public static void Fall(Field field, Thing structure, Thing by)
    {
        if (structure.Kind is PlayerBaseComponentData)
        {
            PlayerBases.Destroy(field, structure, by);
            return;
        }
        if (by != structure) Tell(field, FieldInboxType.Tribe_Structure_Destroyed, "Destroy.", structure, by).SendToTribe(structure.Tribe);
        if (structure.Kind is WarehouseComponentData && by != structure)
        {
            Mourn(field, structure.Tribe);
            if (by.Tribe != "") Loot(field, structure, by);
        }
        if (!PlayedLife.IsPlayer(structure.Owner)) PlayedLife.Mourn(field, structure);
        Structures.Remove(field, structure);
    }

    /// <summary>Two friends could build and tear down without end, under whatever name they want everybody to read.</summary>
    static void Mourn(Field field, string tribe) => field.Changes.Record(desk =>
    {
        if (desk.Find<Tribe>(tribe) is not { } loser || field.Now >= loser.Mourned && field.Now < loser.Mourned + Rules.WarehouseLootingRest) return;
        loser.Mourned = field.Now;
        field.Losses.Add(loser.Data.Name);
    });

    static FieldReport Tell(Field field, FieldInboxType kind, string own, Thing structure, Thing by)
    {
        var report = new FieldReport(field, kind).At(own, structure.Place).Who("Destroy.", structure.Owner, structure.Tribe)
            .With("Destroy.Structure.Type", (int)structure.StructureType).Who("Attacker.", by.Owner, by.Tribe);
        return by.IsGroup ? report.Group("Attacker.", by) : report;
    }

    /// <summary>
    /// A part of all that the tribe had waits for the victors in their report. It is small when others have just been there, or a friend
    /// among the losers could build warehouse after warehouse until nothing is left.
    /// </summary>
    static void Loot(Field field, Thing warehouse, Thing by) => field.Changes.Record(desk =>
    {
        if (desk.Find<Tribe>(warehouse.Tribe) is not { Data.Inventory: var stock } loser) return;
        var rate = Rules.WarehouseLootingRate * Math.Clamp((field.Now - loser.Looted) / Rules.WarehouseLootingRest, 0, 1);
        var loot = new List<Item>();
        foreach (var (type, amount) in stock.ToList())
        {
            var share = (int)(amount * rate);
            if (share <= 0) continue;
            stock[type] = amount - share;
            loot.Add(FieldReport.ToItem(type, share));
        }
        if (loot.Count > 0) loser.Looted = field.Now;
        Tell(field, FieldInboxType.Tribe_Looting_Reward, "Attacker.", warehouse, by).Reward(loot).SendToTribe(by.Tribe);
    });
}
