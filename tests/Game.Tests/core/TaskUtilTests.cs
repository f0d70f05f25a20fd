using Engine;

namespace Game.Tests;

public class TaskUtilTests : LoopTest
{
    sealed class Owner : Component;

    readonly List<int> _calls = [];
    readonly Owner _owner;

    public TaskUtilTests() => _owner = new SceneObject("Owner").Add<Owner>();

    [Fact]
    public void Nothing_late_happens_at_once_and_nothing_killed_happens_at_all()
    {
        TaskUtil.TaskDelay(_owner, 0, () => _calls.Add(1));
        TaskUtil.TaskWaitUntil(_owner, () => _calls.Add(2), () => true);
        TaskUtil.TaskDelay(_owner, 0.1f, () => _calls.Add(3)).Kill();
        Assert.Empty(_calls);
        Loop.Step(0.1);
        Assert.Equal([1, 2], _calls);

        TaskUtil.TaskDelay(_owner, 1, () => _calls.Add(4));
        _owner.Object.Active = false;
        Loop.Advance(2);
        Assert.Equal([1, 2], _calls);
    }

    [Fact]
    public void A_repeated_task_ends_with_its_condition_or_by_its_own_hand()
    {
        Assert.True(TaskUtil.TaskWhile(_owner, 1, 0, () => _calls.Add(0), condition: () => false).isKill);

        TaskUtil.WhileTaskMethod job = null!;
        job = TaskUtil.TaskWhile(_owner, 1, 0.5f, () =>
        {
            _calls.Add(_calls.Count);
            if (_calls.Count == 3) job.Kill();
        });
        Assert.Empty(_calls);
        Loop.Advance(1.6);
        Assert.Equal([0, 1], _calls);
        Loop.Advance(9);
        Assert.Equal([0, 1, 2], _calls);
    }

    [Fact]
    public void Counting_begins_at_once_and_pauses_after_each_number()
    {
        TaskUtil.TaskFor(_owner, 1, 5, 5, 1, _calls.Add);
        TaskUtil.TaskFor(_owner, 1, 0, 10, 3, _calls.Add);
        Assert.Equal([0], _calls);
        Loop.Advance(9);
        Assert.Equal([0, 3, 6, 9], _calls);
    }
}
