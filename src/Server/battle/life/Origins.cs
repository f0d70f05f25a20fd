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
        PointTowers.Await(field);
        FieldBosses.Await(field);
        Chronicle.Begin(field, field.Ground);
        PlayedLife.Settle(field);
    }
}
