using Engine;
using Game;

namespace Benchmarks;

/// <summary>The tribe map with five hundred groups and three hundred buildings, from each of its heights.</summary>
static class FullTribeMap
{
    const int Groups = 500, Buildings = 300;

    static readonly (string Name, float Away)[] Heights = [("near", 50), ("middle", 95), ("far", 180), ("world", 420)];

    internal static void Run()
    {
        Loop.Reset();
        Loop.Start();
        Prepare();
        var field = SampleField.Make(Groups, Buildings);
        Measure.Below("tribe map: setting up a full field", Measure.Time(() =>
        {
            TribeManager.ClearMap();
            TribeManager.LoadField(field);
        }), 2000);
        foreach (var (name, away) in Heights)
        {
            Rise(away);
            Loop.Advance(1);
            Measure.Below($"tribe map: a frame from {name}", Measure.Time(() =>
            {
                Loop.Step(1 / 60d);
                _ = Drawing.Quads.Length;
            }), 8);
        }
    }

    internal static void RunInWindow() => OnScreen.Run(() =>
    {
        Prepare();
        TribeManager.LoadField(SampleField.Make(Groups, Buildings));
        Rise(Heights[0].Away);
    }, Watch);

    static System.Collections.IEnumerator Watch(OnScreen.Runner runner)
    {
        foreach (var (name, away) in Heights)
        {
            Rise(away);
            yield return runner.Count($"window: tribe map from {name}");
        }
    }

    static void Prepare()
    {
        FullHome.Open(10);
        NetworkManager.Instance.Enabled = false;
        Managers.Game!.UI.CloseAllPopupUI();
        Managers.Game.Unit.DisableUnit();
        User.Me.TribeId = SampleField.MyTribe;
        Managers.Game.Tribe.Data = new() { Id = SampleField.MyTribe };
    }

    static void Rise(float away)
    {
        var input = Managers.Game!.TribeInput;
        input.PlaceCamera();
        input.MainCamTr.Position += new Vector3(0, 0, 35 - away);
        input.RefreshZoomState();
    }
}
