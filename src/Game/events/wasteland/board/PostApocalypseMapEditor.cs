namespace Game;

/// <summary>Lays out a map: its ground, what grows where nobody can walk, its portals, and the land around it.</summary>
public partial class PostApocalypseMapEditor(PostApocalypseMapData mapData)
{
    const int Tree = 0, Stone = 1;

    static PostApocalypseFieldManager Field => Services.postApocalypseField;

    /// <param name="colorType">Olive, snow or ash.</param>
    public void LoadMap(int colorType)
    {
        Field.SetTiles(mapData, colorType);
        foreach (var tile in Field.Tiles)
            if (tile.ColorIndex == PostApocalypseMapData.Obstacle)
            {
                if (IsSparse(tile.Pos.X, tile.Pos.Y) || Field.GetNeighbors(tile).Any(near => near.ColorIndex != PostApocalypseMapData.Obstacle))
                    CreateObstacle(tile.Position, (tile.Pos.X + tile.Pos.Y) % 2 == 0, IsRuin(tile) ? Stone : Tree, colorType);
            }
            else if (tile.ColorIndex == PostApocalypseMapData.PortalGround) CreatePortal(tile, mapData.GetPortalIndex(tile.Pos.X, tile.Pos.Y));
        CreateSurroundings(colorType);
    }

    /// <summary>The woods do not end with the board.</summary>
    static void CreateSurroundings(int colorType)
    {
        const int margin = PostApocalypseBoard.Margin;
        for (var x = -margin; x < PostApocalypseDefine.POSTAPOCALYPSE_FIELD_WIDTH + margin; x++)
            for (var y = -margin; y < PostApocalypseDefine.POSTAPOCALYPSE_FIELD_HEIGHT + margin; y++)
                if (!PostApocalypseFieldManager.IsValidTile(x, y) && IsSparse(x, y) && Field.GetGroundBeyond(x, y) == PostApocalypseMapData.Obstacle)
                    CreateObstacle(PostApocalypseFieldManager.PlaceOf(x, y), (x + y) % 2 == 0, Tree, colorType);
    }

    /// <summary>Deep in the woods one tree stands for three.</summary>
    static bool IsSparse(int x, int y) => (x + 2 * y) % 3 == 0;

    bool IsRuin(PostApocalypseTile tile) => mapData.ruinTileNums.Contains(PostApocalypseMapData.GetTileNum(tile.Pos.X, tile.Pos.Y));

    static void CreateObstacle(Vector3 place, bool isMirrored, int index, int colorType)
    {
        var thing = Place(place, index == Stone ? "PostApocalypse_Stone_2" : colorType switch { 0 => "PostApocalypse_Tree_2", 1 => "PostApocalypse_Tree_Snow", _ => "PostApocalypse_Tree_Apo" });
        if (index == Stone && colorType == PostApocalypseBoard.Snow) thing.Get<SpriteView>()!.Sprite = Pictures.Load<Sprite>("Waste_Ruin_Snow");
        if (isMirrored) thing.LocalScale *= new Vector3(-1, 1, 1);
        PostApocalypseSorting.SortAll(thing);
    }

    static void CreatePortal(PostApocalypseTile tile, int number)
    {
        tile.Portal = Place(tile, "PostapocalypsePortal").Get<PostApocalypsePortal>()!;
        tile.Portal.Init();
        tile.Portal.Setting(number);
    }

    /// <summary>Puts a thing on a tile.</summary>
    public static SceneObject Place(PostApocalypseTile tile, string template) => Place(tile.Position, template);

    static SceneObject Place(Vector3 place, string template)
    {
        var thing = Pictures.Instantiate(template, Field.Map)!;
        thing.Position = place;
        return thing;
    }
}
