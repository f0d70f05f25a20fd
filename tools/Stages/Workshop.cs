namespace Stages;

/// <summary>Where maps are made: begun, mended, listed and checked.</summary>
static class Workshop
{
    static PostApocalypseManager Stage => Managers.Game!.postApocalypse;

    static PostApocalypseFieldManager Field => Managers.Game!.postApocalypseField;

    internal static void Create(string name, int seed)
    {
        var map = new PostApocalypseMapEditor(new()
        {
            Name = name, Thought = "What is the thought behind this land? Then W walls, C catapults, E enemies, B the boss, R ruins, 0 1 2 portals.",
        });
        map.CreateMap(seed);
        map.SaveMap();
    }

    internal static void Fix()
    {
        Explorer.Open();
        foreach (var map in PostApocalypseMapEditor.GetMapList())
        {
            var editor = new PostApocalypseMapEditor(map);
            var changed = editor.FixMap();
            if (changed > 0) editor.SaveMap();
            Console.WriteLine($"{map.Name}: {changed} tiles changed");
        }
    }

    internal static void List()
    {
        foreach (var map in PostApocalypseMapEditor.GetMapList())
            Console.WriteLine($"{map.Name}: {map.enemySpawnTileNum.Count} enemies, {map.wallSpawnTileNums.Count} walls, {map.catapultSpawnTileNums.Count} catapults, {map.portalTileNums.Count} portals. {map.Thought}");
    }

    internal static bool Check()
    {
        Explorer.Open();
        var faults = new List<string>();
        var maps = PostApocalypseMapEditor.GetMapList();
        foreach (var (i, map) in maps.Index())
        {
            SampleStage.Open(i);
            if (map.bossSpawnTileNum.Count != 1) faults.Add($"{map.Name}: one boss is needed, not {map.bossSpawnTileNum.Count}");
            if (map.portalTileNums.Count == 0) faults.Add($"{map.Name}: no portal");
            foreach (var (number, portal) in Stage.GetPortalTiles().Index())
                foreach (var goal in Field.Tiles.Where(tile => map.IsTaken(tile.Pos.X, tile.Pos.Y) && Field.FindPath(portal, tile) == null))
                    faults.Add($"{map.Name}: no way leads from portal {number} to column {goal.Pos.X}, row {goal.Pos.Y}");
        }
        foreach (var fault in faults) Console.WriteLine(fault);
        Console.WriteLine($"{maps.Count} maps, {faults.Count} faults");
        return faults.Count == 0;
    }
}
