namespace Game;

/// <summary>Lays out a map: its ground, what grows where nobody can walk, and its portals.</summary>
public class PostApocalypseMapEditor(PostApocalypseMapData mapData)
{
    static PostApocalypseFieldManager Field => Services.postApocalypseField;

    /// <param name="colorType">Olive, snow or ash.</param>
    public void LoadMap(int colorType)
    {
        Field.SetTiles(mapData, colorType);
        foreach (var tile in Field.Tiles)
            if (tile.ColorIndex == PostApocalypseMapData.Obstacle) CreateObstacle(tile, colorType);
            else if (tile.ColorIndex == PostApocalypseMapData.PortalGround) CreatePortal(tile, mapData.GetPortalIndex(tile.Pos.X, tile.Pos.Y));
    }

    /// <summary>A tree, or now and then a ruin.</summary>
    static void CreateObstacle(PostApocalypseTile tile, int colorType)
    {
        // Deep in the woods one tree stands for three.
        if ((tile.Pos.X + 2 * tile.Pos.Y) % 3 != 0 && Field.GetNeighbors(tile).All(near => near.ColorIndex == PostApocalypseMapData.Obstacle)) return;
        var isRuin = (tile.Pos.X * 3 + tile.Pos.Y * 5) % 7 < 2;
        var thing = Place(tile, isRuin ? "PostApocalypse_Stone_2" : colorType switch { 0 => "PostApocalypse_Tree_2", 1 => "PostApocalypse_Tree_Snow", _ => "PostApocalypse_Tree_Apo" });
        if (((tile.Pos.X + tile.Pos.Y) & 1) == 0) thing.LocalScale *= new Vector3(-1, 1, 1);
        PostApocalypseSorting.SortAll(thing);
    }

    static void CreatePortal(PostApocalypseTile tile, int number)
    {
        tile.Portal = Place(tile, "PostapocalypsePortal").Get<PostApocalypsePortal>()!;
        tile.Portal.Init();
        tile.Portal.Setting(number);
    }

    /// <summary>Puts a thing on a tile.</summary>
    public static SceneObject Place(PostApocalypseTile tile, string template)
    {
        var thing = Pictures.Instantiate(template, Field.Map)!;
        thing.Position = tile.Position;
        return thing;
    }
}
