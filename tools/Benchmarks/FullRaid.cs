using Engine;
using Game;

namespace Benchmarks;

/// <summary>Forty creatures around the mutant, in the thick of it.</summary>
static class FullRaid
{
    const int Party = 40;

    internal static void Run()
    {
        Loop.Reset();
        Loop.Start();
        FullHome.Open(2 * Party, player => player.MutantBossData.Level = 60);
        var game = Managers.Game!;
        foreach (var unit in User.Me.UnitDatas) (unit.Growth, unit.Status.Hp, unit.Status.Damage) = (null, 4000, 1);
        game.UI.ShowSceneUI<UI_GameScene_Mutant>();
        Camera.Main!.Object.Position = new(0, 500, -33);
        foreach (var unit in User.Me.UnitDatas.Take(Party)) game.MutantBoss.AddUnitId(unit.Id);
        game.MutantBoss.StartBattle();
        Loop.Advance(8);
        Measure.Below($"raid: a frame with {Party} creatures and the boss", Measure.Time(() =>
        {
            Loop.Step(1 / 60d);
            _ = Drawing.Quads.Length;
        }), 8);
    }
}
