using System.Collections;

namespace Game;

/// <summary>A stage of the wasteland: what stands on it, who fights there, and how it ends.</summary>
public partial class PostApocalypseManager : Component
{
    const float ClearDelay = 3, FallSeconds = 1.25f;

    /// <summary>By direction, for even and odd columns, in the order of a wall's bridges.</summary>
    static readonly (int X, int Y)[][] _sides = [[(0, -1), (1, -1), (1, 0), (0, 1), (-1, 0), (-1, -1)], [(0, -1), (1, 0), (1, 1), (0, 1), (-1, 1), (-1, 0)]];

    IReadOnlyList<PostApocalypseMapData> mapDatas = [];
    PostApocalypseMapData currentMap = new();
    SceneObject? tutorial;

    /// <summary>In the order of their coming.</summary>
    public List<PostApocalypseUnitGroup> playerUnitGroups { get; } = [];

    // By their places in the lists of the map. The fallen stay: the server asks for them by number.
    public List<PostApocalypseWall?> walls { get; } = [];
    public List<PostApocalypseCatapult?> catapults { get; } = [];
    public List<PostApocalypseUnitGroup> enemyUnits { get; } = [];

    public PostApocalypseBoss? boss { get; private set; }

    /// <summary>What the result screen shows.</summary>
    public List<Item> reward { get; } = [];
    public int killCount { get; set; }
    public int lastScore { get; set; }
    public int stageScore { get; private set; }

    /// <summary>The creatures chosen for the next group.</summary>
    public List<int> chooseUnitList { get; set; } = [];

    /// <summary>The player is on the way home, whatever the server says.</summary>
    bool _isLeaving;

    /// <summary>Nothing fights, hurts or counts any more.</summary>
    public bool stageEnd { get; set; } = true;

    public PostApocalypseProgress Progress => UserEvent.Instance.PostApocalypse?.Progress ?? new();

    static PostApocalypseFieldManager Field => Services.postApocalypseField;

    static UI_GameScene_PostApocalypse Hud => UI.GetSceneUI<UI_GameScene_PostApocalypse>();

    public void Init() { }

    public void Setting()
    {
        if (mapDatas.Count == 0) mapDatas = PostApocalypseMapEditor.GetMapList();
    }

    // --- Setting the stage

    /// <summary>The maps take turns, and come back in other looks.</summary>
    public void SetStage()
    {
        var stage = Progress.Stage;
        var look = stage / mapDatas.Count % 3;
        ClearMap();
        _isLeaving = false;
        currentMap = mapDatas[stage % mapDatas.Count];
        new PostApocalypseMapEditor(currentMap).LoadMap(look);
        foreach (var (i, number) in currentMap.wallSpawnTileNums.Index()) walls.Add(SpawnWall(Field.Tiles[number], Progress.Wall.ElementAtOrDefault(i)));
        foreach (var (i, number) in currentMap.catapultSpawnTileNums.Index())
            catapults.Add(SpawnCatapault(Field.Tiles[number], Progress.Catapult.ElementAtOrDefault(i)));
        foreach (var number in currentMap.bossSpawnTileNum) SpawnBossUnit(Field.Tiles[number], Progress.BossHp);
        foreach (var (i, number) in currentMap.enemySpawnTileNum.Index())
            enemyUnits.Add(SpawnEnemyUnitGroups(Field.Tiles[number], i < Progress.UnitHp.Count ? Progress.UnitHp[i] : postApocalypseState.UnitHp));
        Hud.Reset();
        foreach (var tile in GetPortalTiles()) Hud.AddMovePortalBtnList(tile);
        if (stage <= 1) tutorial = Pictures.Instantiate("PostApocalypseTutorial", Field.Map);
        tutorial?.Position = GetPortalTiles()[0].Position;
    }

    PostApocalypseWall? SpawnWall(PostApocalypseTile tile, int hurt)
    {
        var wall = Build<PostApocalypseWall>(tile, "PostApocalypse_Wall", hurt);
        CheckWallBridege(tile);
        return wall;
    }

    static PostApocalypseCatapult? SpawnCatapault(PostApocalypseTile tile, int hurt) => Build<PostApocalypseCatapult>(tile, "PostApocalypse_Catapult", hurt);

    /// <summary>One that has fallen before leaves its tile free.</summary>
    static T? Build<T>(PostApocalypseTile tile, string template, int hurt) where T : PostApocalypseStructure
    {
        if (tile.currentStructure != null) return null;
        var structure = PostApocalypseMapEditor.Place(tile, template).Get<T>()!;
        structure.Init(tile, hurt);
        if (!structure.IsDead()) tile.currentStructure = structure;
        return structure;
    }

    void SpawnBossUnit(PostApocalypseTile tile, int lastHp)
    {
        tile.boss = boss = PostApocalypseMapEditor.Place(tile, nameof(PostApocalypseBoss)).Get<PostApocalypseBoss>()!;
        boss.SetBossData(tile, lastHp);
    }

    /// <summary>Walls that stand side by side join; those beside a gap let go.</summary>
    public void CheckWallBridege(PostApocalypseTile tile)
    {
        foreach (var (direction, step) in _sides[tile.Pos.X & 1].Index())
        {
            var near = Field.GetTile((tile.Pos.X + step.X, tile.Pos.Y + step.Y));
            var isJoined = tile.currentStructure is PostApocalypseWall && near?.currentStructure is PostApocalypseWall;
            (tile.currentStructure as PostApocalypseWall)?.ShowBridge(direction, isJoined);
            (near?.currentStructure as PostApocalypseWall)?.ShowBridge((direction + 3) % 6, isJoined);
        }
    }

    public void StageStart()
    {
        stageEnd = false;
        Hud.UpdateUI();
    }

    // --- Portals

    public List<PostApocalypseTile> GetPortalTiles() => [.. currentMap.portalTileNums.Select(number => Field.Tiles[number])];

    public static bool CheckIsActivePortal(PostApocalypsePortal? portal) => portal != null && (portal.portalTileNum == 0 || Settings.PostApocalypseCheckPoint);

    /// <summary>The player knows by now how groups come here.</summary>
    public void TutorialEnd()
    {
        Pictures.Destroy(tutorial);
        tutorial = null;
    }

    // --- The end

    public void GetScore(int score) => stageScore += score;

    public void StageClear()
    {
        stageEnd = true;
        Hud.UpdateUI();
        Managers.Global.Event.SendEvent_ClearPostApocalypseStage(Progress.Stage, Me.Record.BestLevel);
        Settings.PostApocalypseCheckPoint = false;
        Field.SelectTile?.UnSelectedTile();
        UI.RemovePopup<PostApocalypseTile_Popup>();
        UI.RemovePopup<PostApocalypseSetMoveGroup_Popup>();
        UI.RemovePopup<PostApocalypseSetUnit_Popup>();
        UI.RemovePopup<PostApocalypseUnitChoose_Popup>();
        UI.RemovePopup<PostApocalypseUnitGroup_Popup>();
        StartRoutine(ShowResult());
    }

    static IEnumerator ShowResult()
    {
        yield return Util.GetWait(ClearDelay);
        UI.ShowPopupUI<PostApocalypseClear_Popup>().SetEventInfo();
    }

    /// <summary>The way home, unless the stage has ended and its result is about to show.</summary>
    public void Leave()
    {
        if (stageEnd) return;
        SendInfo("HOME");
        // The event may have ended meanwhile, and the way home has begun.
        if (_isLeaving) return;
        stageEnd = _isLeaving = true;
        Services.Game.ChangePlayMode(Define.PlayType.Home);
    }

    public void ClearMap()
    {
        StopAllRoutines();
        Field.DestroyAll();
        ResetStage();
        walls.Clear();
        catapults.Clear();
        enemyUnits.Clear();
        (boss, tutorial) = (null, null);
        ForgetReports();
    }

    public void ResetStage()
    {
        stageScore = 0;
        playerUnitGroups.Clear();
    }
}
