namespace Server;

/// <summary>What stands on a field before anybody comes.</summary>
public static class Origins
{
    public static void Fill(Field field)
    {
        var tower = new FieldBuffTowerComponentData { StructureType = FieldTowers.On(field.Index) };
        Structures.Put(field, tower, tower.StructureType, 1, 1, "", "", Terrain.Centre);
        foreach (var (type, rule) in DataRepository.Instance.TribeData.GatheringNodeProperties)
            for (var i = 0; i < rule.SpawnCount; i++) GatheringNodes.Add(field, type);
        for (var i = 1; i <= Beasts.Count; i++) Beasts.Add(field, i);
        Wake(field);
        PlayedLife.Settle(field);
    }

    /// <summary>What a field does by itself. One whose own notes were lost begins it anew.</summary>
    public static void Wake(Field field)
    {
        var ground = field.Ground;
        if (ground.Notes.Boss == 0 && field.Things.FirstOrDefault(thing => thing.Kind is BossComponentData) is { } boss)
            (ground.Notes.Boss, ground.Notes.BossLevel) = (boss.Id, boss.Level);
        if (!Field.IsSet(ground, PointTowers.Coming)) PointTowers.Await(field);
        if (!Field.IsSet(ground, FieldBosses.Stone) && !field.Things.Any(thing => thing.Kind is BossComponentData or BossRunestoneComponentData))
            FieldBosses.Await(field);
        if (!Field.IsSet(ground, Chronicle.Hour)) Chronicle.Begin(field, ground);
        PlayedLife.Wake(field);
    }
}
