using static Game.PostApocalypseDefine;

namespace Game;

/// <summary>Lays out a map: its ground, what grows where nobody can walk, its portals, and the land around it.</summary>
public partial class PostApocalypseMapEditor(PostApocalypseMapData mapData)
{
    static PostApocalypseFieldManager Field => Services.postApocalypseField;

    /// <param name="colorType">Olive, snow or ash.</param>
    public void LoadMap(int colorType)
    {
        Field.SetTiles(mapData, colorType);
        foreach (var tile in Field.Tiles)
            if (tile.ColorIndex == PostApocalypseMapData.Obstacle)
            {
                if (IsSparse(tile.Pos.X, tile.Pos.Y) || Field.GetNeighbors(tile).Any(near => near.ColorIndex != PostApocalypseMapData.Obstacle))
                    tile.Obstacle = CreateObstacle(tile.Position, (tile.Pos.X + tile.Pos.Y) % 2 == 0, tile.Info.impassableType, colorType);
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
                    CreateObstacle(PostApocalypseFieldManager.PlaceOf(x, y), (x + y) % 2 == 0, ImpassableType.Tree0, colorType);
    }

    /// <summary>Deep in the woods one tree stands for three.</summary>
    static bool IsSparse(int x, int y) => (x + 2 * y) % 3 == 0;

    static SceneObject CreateObstacle(Vector3 place, bool isMirrored, ImpassableType type, int colorType)
    {
        var isRuin = type == ImpassableType.Rock0;
        var tree = colorType switch { 0 => "PostApocalypse_Tree_2", 1 => "PostApocalypse_Tree_Snow", _ => "PostApocalypse_Tree_Apo" };
        var thing = Place(place, isRuin ? "PostApocalypse_Stone_2" : tree);
        if (isRuin && colorType == PostApocalypseBoard.Snow) thing.Get<SpriteView>()!.Sprite = Pictures.Load<Sprite>("Waste_Ruin_Snow");
        if (isMirrored) thing.LocalScale *= new Vector3(-1, 1, 1);
        return thing;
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
        PostApocalypseSorting.SortAll(thing);
        return thing;
    }
}
