using Engine;
using Game;

namespace Benchmarks;

/// <summary>Nine hundred tiles of wasteland with five groups on their way between walls, catapults and twenty packs.</summary>
static class FullStage
{
    const int Groups = 5, Packs = 20, Fullest = 9;

    internal static void Run()
    {
        Loop.Reset();
        Loop.Start();
        FullHome.Open(10 * (Groups + 1));
        var game = Managers.Game!;
        foreach (var unit in User.Me.UnitDatas) (unit.Growth, unit.Status.Hp, unit.Status.Damage) = (null, 4000, 1);
        game.UI.ShowSceneUI<UI_GameScene_PostApocalypse>();
        SampleStage.Open(Fullest);
        SampleStage.SendOut(Groups);
        SampleStage.Attack();
        var stage = game.postApocalypse;
        var free = game.postApocalypseField.Tiles.Where(tile => tile.TileState == PostApocalypseDefine.TileState.Neutral && tile.CurUnitGroupInfoList.Count == 0).Take(Packs - stage.enemyUnits.Count);
        foreach (var tile in free.ToList()) stage.enemyUnits.Add(stage.SpawnEnemyUnitGroups(tile, stage.postApocalypseState.UnitHp));
        Camera.Main!.Object.Position = stage.GetPortalTiles()[0].Position + new Vector3(0, 22, -43);
        Loop.Advance(6);
        Measure.Below($"wasteland: a frame with {Groups} groups and {Packs} packs", Measure.Time(() =>
        {
            Loop.Step(1 / 60d);
            _ = Drawing.Quads.Length;
        }), 8);
    }
}
