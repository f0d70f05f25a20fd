using Engine;
using Game;

namespace Benchmarks;

/// <summary>Nine hundred tiles of wasteland with five groups on their way between walls, catapults and twenty packs.</summary>
static class FullStage
{
    const int Groups = 5, Packs = 20, Fullest = 9;

    static SceneObject? _view;

    internal static void Run()
    {
        Loop.Reset();
        Loop.Start();
        Prepare();
        Loop.Advance(6);
        Measure.Below($"wasteland: a frame with {Groups} groups and {Packs} packs", Measure.Time(() =>
        {
            Loop.Step(1 / 60d);
            _ = Drawing.Quads.Length;
        }), 8);
    }

    internal static void RunInWindow() => OnScreen.Run(Prepare, Watch);

    static System.Collections.IEnumerator Watch(OnScreen.Runner runner)
    {
        yield return runner.Count("window: wasteland, groups on their way");
        _view!.Position -= new Vector3(0, 0, 40);
        yield return runner.Count("window: wasteland from afar");
    }

    static void Prepare()
    {
        FullHome.Open(10 * (Groups + 1));
        var game = Managers.Game!;
        NetworkManager.Instance.Enabled = false;
        // Outside the event's week the stage would send everybody home.
        TimeManager.Instance.SetTime(new(2027, 1, 13, 12, 0, 0, TimeSpan.Zero));
        game.UI.CloseAllPopupUI();
        game.Unit.DisableUnit();
        foreach (var unit in User.Me.UnitDatas) (unit.Growth, unit.Status.Hp, unit.Status.Damage) = (null, 4000, 1);
        game.UI.ShowSceneUI<UI_GameScene_PostApocalypse>();
        SampleStage.Open(Fullest);
        SampleStage.SendOut(Groups);
        SampleStage.Attack();
        var stage = game.postApocalypse;
        var neutral = game.postApocalypseField.Tiles.Where(tile => tile.TileState == PostApocalypseDefine.TileState.Neutral);
        var free = neutral.Where(tile => tile.CurUnitGroupInfoList.Count == 0).Take(Packs - stage.enemyUnits.Count);
        foreach (var tile in free.ToList()) stage.enemyUnits.Add(stage.SpawnEnemyUnitGroups(tile, stage.postApocalypseState.UnitHp));
        _view = Camera.Main!.Object;
        _view.Position = stage.GetPortalTiles()[0].Position + new Vector3(0, 22, -43);
    }
}
