using System.Collections;

namespace Game;

/// <summary>From this stone a boss will rise.</summary>
public class TribeBossSummonStone : TribeStructure<BossRunestoneComponentData>
{
    Routine? _countdown;

    public override bool IsOpenToMe => true;

    public override void ShowInfo() => UI.ShowTextNotify("tribeboss_summonstone");

    public override void Init(ComponentData data)
    {
        base.Init(data);
        StopRoutine(_countdown);
        _countdown = StartRoutine(CountDown(Part<Label>("RemainingTimeText")));
    }

    /// <summary>Whole days are not shown.</summary>
    IEnumerator CountDown(Label clock)
    {
        for (TimeSpan left; (left = Data.SpawnTime - TimeManager.CurrentTime) > TimeSpan.Zero;)
        {
            clock.Text = $"{left.Hours:00}:{left.Minutes:00}:{left.Seconds:00}";
            yield return Wait.RealSeconds(1);
        }
        clock.Text = "00:00:00";
    }
}
