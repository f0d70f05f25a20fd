namespace Server;

/// <summary>What follows when a structure has no hit points left.</summary>
public static class Ruins
{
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
            field.Losses.Add(field.People.FindClan(structure.Tribe)?.Name ?? "");
            if (by.Tribe != "") Loot(field, structure, by);
        }
        if (!PlayedLife.IsPlayer(structure.Owner)) PlayedLife.Mourn(field, structure);
        Structures.Remove(field, structure);
    }

    static FieldReport Tell(Field field, FieldInboxType kind, string own, Thing structure, Thing by)
    {
        var report = new FieldReport(field, kind).At(own, structure.Place).Who("Destroy.", structure.Owner, structure.Tribe)
            .With("Destroy.Structure.Type", (int)structure.StructureType).Who("Attacker.", by.Owner, by.Tribe);
        return by.IsGroup ? report.Group("Attacker.", by) : report;
    }

    /// <summary>A part of all that the tribe had waits for the victors in their report.</summary>
    static void Loot(Field field, Thing warehouse, Thing by) => field.Changes.Record(desk =>
    {
        if (desk.Find<Tribe>(warehouse.Tribe)?.Data.Inventory is not { } stock) return;
        var loot = new List<Item>();
        foreach (var (type, amount) in stock.ToList())
        {
            var share = (int)(amount * DataRepository.Instance.TribeData.WarehouseLootingRate);
            if (share <= 0) continue;
            stock[type] = amount - share;
            loot.Add(FieldReport.ToItem(type, share));
        }
        Tell(field, FieldInboxType.Tribe_Looting_Reward, "Attacker.", warehouse, by).Reward(loot).SendToTribe(by.Tribe);
    });
}
