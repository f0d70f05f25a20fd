using System.Collections;

namespace Engine.Tests;

/// <summary>Tells when it comes to life.</summary>
public class Greeter : Component
{
    public static List<string> Seen = [];

    protected internal override void OnCreate() => Seen.Add("new begins");
}

public class LifeTests : LoopTest
{
    [Fact]
    public void A_routine_that_stops_everything_of_its_owner_finishes_the_step_and_never_resumes()
    {
        var probe = new SceneObject("Owner").Add<Probe>();
        var seen = "";
        IEnumerator Steps()
        {
            probe.StopAllRoutines();
            seen += "a";
            yield return null;
            seen += "b";
        }

        var other = probe.StartRoutine(Forever());
        probe.StartRoutine(Steps());
        Loop.Step(0.1);
        Loop.Step(0.1);

        Assert.Equal("a", seen);
        Assert.False(other.IsRunning);
    }

    static IEnumerator Forever()
    {
        while (true) yield return null;
    }

    [Fact]
    public void A_destroyed_object_is_whole_for_the_rest_of_the_frame_and_missing_in_the_next()
    {
        var thing = new SceneObject("Thing");
        var probe = thing.Add<Probe>();
        var updates = 0;
        probe.Updated = () =>
        {
            updates++;
            thing.Destroy();
            Assert.True(thing.IsAlive);
            Assert.Same(thing, SceneObject.Find("Thing"));
        };

        Loop.Step(0.1);
        Loop.Step(0.1);

        Assert.Equal(1, updates);
        Assert.False(thing.IsAlive);
        Assert.Equal("Thing", thing.Name);
        Assert.Null(SceneObject.Find("Thing"));
    }

    [Fact]
    public void Hiding_an_ancestor_ends_routines_for_good()
    {
        var top = new SceneObject("Top");
        var probe = new SceneObject("Below", top).Add<Probe>();
        var steps = 0;
        IEnumerator Count()
        {
            while (true)
            {
                steps++;
                yield return null;
            }
        }

        probe.StartRoutine(Count());
        top.Active = false;
        top.Active = true;
        Loop.Step(0.1);

        Assert.Equal(1, steps);
    }

    [Fact]
    public void With_game_time_standing_still_only_real_waits_end()
    {
        var probe = new SceneObject("Owner").Add<Probe>();
        var seen = new List<string>();
        IEnumerator After(Wait wait, string name)
        {
            yield return wait;
            seen.Add(name);
        }

        Time.Scale = 0;
        probe.StartRoutine(After(Wait.Seconds(0.5), "game"));
        probe.StartRoutine(After(Wait.RealSeconds(0.5), "real"));
        Loop.Advance(1);

        Assert.Equal(["real"], seen);
    }

    [Fact]
    public void A_routine_that_fails_ends_alone()
    {
        var probe = new SceneObject("Owner").Add<Probe>();
        IEnumerator Wait(object what)
        {
            yield return what;
        }

        var healthy = probe.StartRoutine(Forever());
        Routine[] failing =
            [probe.StartRoutine(Wait(Engine.Wait.Until(() => throw new InvalidOperationException("condition")))), probe.StartRoutine(Wait("nonsense"))];
        Loop.Step(0.1);

        Assert.All(failing, routine => Assert.False(routine.IsRunning));
        Assert.True(healthy.IsRunning);
        Assert.Equal(2, Errors.Count);
        Errors.Clear();
    }

    [Fact]
    public void Whoever_waits_for_a_routine_goes_on_in_the_step_in_which_it_ends()
    {
        var probe = new SceneObject("Owner").Add<Probe>();
        var ended = new Dictionary<string, int>();
        IEnumerator First(Func<Routine> other)
        {
            yield return null;
            yield return other();
            ended["waiting"] = Time.Frame;
        }
        IEnumerator Second()
        {
            for (var i = 0; i < 3; i++) yield return null;
            ended["awaited"] = Time.Frame;
        }

        Routine? second = null;
        probe.StartRoutine(First(() => second!));
        second = probe.StartRoutine(Second());
        for (var i = 0; i < 6; i++) Loop.Step(0.1);

        Assert.Equal(ended["awaited"], ended["waiting"]);
    }

    [Fact]
    public void What_three_threads_post_runs_in_their_order_on_the_main_thread_even_when_they_wait_for_it()
    {
        var seen = new List<int>[] { [], [], [] };
        var threads = seen.Select(list => new Thread(() =>
        {
            for (var i = 0; i < 100; i++)
            {
                var n = i;
                var done = MainThread.PostAsync(() =>
                {
                    Assert.True(MainThread.IsCurrent);
                    list.Add(n);
                    return n;
                });
                if (i % 50 == 49) Assert.Equal(i, done.GetAwaiter().GetResult());
            }
        })).ToList();
        threads.ForEach(thread => thread.Start());

        for (var frame = 0; frame < 10_000 && threads.Exists(thread => !thread.Join(1)); frame++) Loop.Step(0.1);

        Assert.All(seen, list => Assert.Equal(Enumerable.Range(0, 100), list));
    }

    [Fact]
    public void A_post_waits_for_the_loop_and_what_it_posts_runs_in_the_same_step()
    {
        var seen = "";
        MainThread.Post(() =>
        {
            seen += "a";
            MainThread.Post(() => seen += "c");
        });
        MainThread.Post(() => seen += "b");
        Assert.Equal("", seen);

        Loop.Step(0.1);
        Assert.Equal("abc", seen);
    }

    [Fact]
    public void What_an_ended_game_waited_for_never_goes_on_in_the_next_one()
    {
        var answer = new TaskCompletionSource();
        var seen = "";
        async Task Wait()
        {
            await answer.Task;
            seen += "late";
        }

        MainThread.Post(() => _ = Wait());
        Loop.Step(0.1);
        Restart();
        answer.SetResult();
        Loop.Step(0.1);

        Assert.Equal("", seen);
    }

#if DEBUG
    [Fact]
    public void Other_threads_are_refused_where_they_touch_the_scene()
    {
        var thing = new SceneObject("Thing");
        Exception? refusal = null;
        var thread = new Thread(() => refusal = Record.Exception(() => thing.LocalPosition = Vector3.One));
        thread.Start();
        thread.Join();
        Assert.IsType<InvalidOperationException>(refusal);
    }
#endif

    [Fact]
    public void A_new_scene_begins_when_the_old_one_has_said_goodbye()
    {
        WriteAsset("templates/Next.xml", """<World with="Greeter"/>""");
        var seen = Greeter.Seen = [];
        var keeper = new SceneObject("Keeper");
        Scenes.Keep(keeper);
        new SceneObject("Old").Add<Probe>().Destroyed = () => seen.Add("old ends");

        var load = Scenes.LoadInBackground("Next");
        Loop.Step(0.1);
        Assert.Equal((0.9f, true), (load.Progress, load.IsWaiting));

        load.Activates = true;
        Assert.Empty(seen);
        Loop.Step(0.1);
        Assert.Equal(["old ends", "new begins"], seen);
        Assert.Equal(["Keeper", "Next"], Scenes.Roots.Select(root => root.Name));
    }

    [Theory]
    [InlineData(30, 0, 0)]
    [InlineData(0, 180, 0)]
    [InlineData(40, 20, 300)]
    [InlineData(90, 0, 0)]
    public void Angles_read_back_through_a_turned_parent(float x, float y, float z)
    {
        var parent = new SceneObject("Parent") { LocalAngles = new(0, 90, 0) };
        var child = new SceneObject("Child", parent);

        child.Angles = new(x, y, z);

        var expected = Vector3.Transform(new(1, 2, 3), Turn.FromAngles(new(x, y, z)));
        var actual = Vector3.TransformNormal(new(1, 2, 3), child.WorldMatrix);
        Assert.True(Vector3.Distance(expected, actual) < 1e-4f, $"{expected} but {actual}");
    }

    [Fact]
    public void Reparenting_keeps_the_place_in_the_world_or_the_local_values()
    {
        var old = new SceneObject("Old") { LocalPosition = new(5, 0, 0), LocalScale = new(2) };
        var next = new SceneObject("Next") { LocalPosition = new(0, 3, 0) };
        var child = new SceneObject("Child", old) { LocalPosition = new(1, 1, 0) };

        child.SetParent(next);
        Assert.Equal(new Vector3(7, 2, 0), child.Position);
        Assert.Equal(new Vector3(7, -1, 0), child.LocalPosition);

        child.SetParent(old, keepWorld: false);
        Assert.Equal(new Vector3(7, -1, 0), child.LocalPosition);
    }
}
