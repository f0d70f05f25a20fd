using static Game.PostApocalypseDefine;
using TileState = Game.PostApocalypseDefine.TileState;

namespace Game;

/// <summary>For those who make maps: a land by chance to begin with, and what is easily forgotten while painting.</summary>
public partial class PostApocalypseMapEditor
{
    const float noiseScale = 0.21f, water = 0.38f, send = 0.52f, gress = 0.6f;

    const string Folder = "stages";

    /// <summary>In the order in which they are played.</summary>
    public static IReadOnlyList<PostApocalypseMapData> GetMapList() => Assets.All<PostApocalypseMapData>(Folder);

    /// <summary>Lakes, meadows, sand and woods, as a smooth noise has them.</summary>
    /// <param name="noisePos">Another number is another land.</param>
    public void CreateMap(int noisePos)
    {
        for (var y = 0; y < POSTAPOCALYPSE_FIELD_HEIGHT; y++)
            for (var x = 0; x < POSTAPOCALYPSE_FIELD_WIDTH; x++)
            {
                var noise = PerlinNoise(noiseScale * x, noiseScale * y, noisePos) + PerlinNoise(noiseScale * x, noiseScale * y, noisePos + 1);
                mapData.SetTileIndex(x, y, GetTileTypeFromNoise(noise / 2));
            }
    }

    static int GetTileTypeFromNoise(float height) => height switch
    {
        < water => PostApocalypseMapData.Water,
        < send => PostApocalypseMapData.Grass,
        < gress => PostApocalypseMapData.Sand,
        _ => PostApocalypseMapData.Obstacle,
    };

    /// <summary>Slopes of any direction at whole places, smooth hills between them, from 0 to 1.</summary>
    static float PerlinNoise(float x, float y, int seed)
    {
        var (left, top) = ((int)x, (int)y);
        var (right, bottom) = (Ease(x - left), Ease(y - top));
        return 0.5f + 0.7f * float.Lerp(float.Lerp(At(0, 0), At(1, 0), right), float.Lerp(At(0, 1), At(1, 1), right), bottom);

        float At(int dx, int dy)
        {
            var direction = Mix((uint)((seed * 97 + left + dx) * 97 + top + dy));
            return MathF.Cos(direction) * (x - left - dx) + MathF.Sin(direction) * (y - top - dy);
        }

        static float Ease(float t) => t * t * (3 - 2 * t);

        // Random numbers of neighbouring seeds resemble each other.
        static uint Mix(uint n)
        {
            n = (n ^ n >> 16) * 0x45d9f3b;
            n = (n ^ n >> 16) * 0x45d9f3b;
            return (n ^ n >> 16) % 1000;
        }
    }

    public void SaveMap() => File.WriteAllLines(Path.Combine(Assets.Root, Folder, mapData.Name + ".txt"), mapData.Write());

    /// <summary>Lets woods grow where nobody could ever walk.</summary>
    /// <returns>How many tiles have changed.</returns>
    public int FixMap()
    {
        if (mapData.portalTileNums.Count == 0) return 0;
        LoadMap(0);
        var start = Field.Tiles[mapData.portalTileNums[0]];
        var lost = Field.Tiles.Where(tile => tile.TileState == TileState.Neutral && !mapData.IsTaken(tile.Pos.X, tile.Pos.Y)
            && Field.FindPath(start, tile) == null).ToList();
        foreach (var tile in lost) mapData.SetTileIndex(tile.Pos.X, tile.Pos.Y, PostApocalypseMapData.Obstacle);
        return lost.Count;
    }

    // --- What stands on the map, shown while nobody plays

    readonly List<SceneObject> tempStageObjs = [];

    public void GenerateStageObjects()
    {
        DeleteStageObjects();
        Preview(mapData.wallSpawnTileNums, "PostApocalypse_Wall");
        Preview(mapData.catapultSpawnTileNums, "PostApocalypse_Catapult");
        Preview(mapData.enemySpawnTileNum, "PostApocalypseTempUnitGroup");
        Preview(mapData.bossSpawnTileNum, "Boss_0");
    }

    void Preview(List<int> tileNums, string template)
    {
        foreach (var tileNum in tileNums) tempStageObjs.Add(Place(Field.Tiles[tileNum], template));
    }

    // So that their maker sees the ground below.
    public void DeleteWalls() => Delete(thing => thing.Get<PostApocalypseWall>() != null);

    public void DeleteCatapaults() => Delete(thing => thing.Get<PostApocalypseCatapult>() != null);

    public void DeleteTempUnits() => Delete(thing => thing.Name == "PostApocalypseTempUnitGroup");

    public void DeleteTempBosses() => Delete(thing => thing.Name == "Boss_0");

    public void DeleteStageObjects() => Delete(_ => true);

    void Delete(Predicate<SceneObject> isMeant)
    {
        foreach (var thing in tempStageObjs.FindAll(isMeant)) Pictures.Destroy(thing);
        tempStageObjs.RemoveAll(isMeant);
    }
}
