using Engine;
using Game;

namespace Benchmarks;

/// <summary>The field with all the prey and as many groups as a player can send, seen from as far as the camera goes.</summary>
static class FullField
{
    const int Hunts = 10, GroupSize = 8, RaidSize = 16;

    internal static void Run()
    {
        Loop.Reset();
        Loop.Start();
        Open();
        Loop.Advance(5);
        ZoomOut();
        Measure.Below("field: a frame with 14 groups and all prey", Measure.Time(() =>
        {
            Loop.Step(1 / 60d);
            _ = Drawing.Quads.Length;
        }), 8);
    }

    internal static void RunInWindow() => OnScreen.Run(Open, runner => Watch(runner));

    static System.Collections.IEnumerator Watch(OnScreen.Runner runner)
    {
        // The clouds have to open first.
        yield return Wait.RealSeconds(5);
        ZoomOut();
        yield return runner.Count("window: field with 14 groups and all prey");
    }

    static void ZoomOut()
    {
        Managers.Game!.UI.CloseAllPopupUI();
        Managers.Game.Input.MainCamTr.Position = Define.FieldPosOffSet - new Vector3(0, 0, 65);
    }

    static void Open()
    {
        FullHome.Open(60, SendOut);
        NetworkManager.Instance.Enabled = false;
        Managers.Game!.Game.ChangePlayMode(Define.PlayType.Field);
    }

    static void SendOut(User player)
    {
        var (next, now) = (1, TimeManager.CurrentTime);
        List<int> Take(int count) => [.. Enumerable.Range((next += count) - count, count)];
        foreach (var unit in player.UnitDatas) (unit.Status.Hp, unit.Status.Hurt, unit.Growth) = (100, 0, null);
        player.NestDatas.Clear();
        var map = player.Map;
        map.HuntingData = [.. Enumerable.Range(0, Hunts)
            .Select(i => new HuntInfo { GroupId = 1 + i, UnitIds = Take(1), TargetIndex = 99 + i, StartedTime = now })];
        map.LootingData = [.. Enumerable.Range(0, map.LootPoints.Length)
            .Select(i => new LootInfo { GroupId = 11 + i, UnitIds = Take(GroupSize), LootPointIndex = i, StartedTime = now })];
        map.RaidData = new() { GroupId = 20, UnitIds = Take(RaidSize), StartedTime = now };
    }
}
