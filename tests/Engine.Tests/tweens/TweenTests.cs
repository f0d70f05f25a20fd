namespace Engine.Tests;

public class TweenTests : LoopTest
{
    readonly SceneObject _thing;

    // Not earlier: the base starts a new scene.
    public TweenTests() => _thing = new SceneObject("Thing");

    float X => _thing.LocalPosition.X;

    [Fact]
    public void A_tween_reads_its_start_after_the_delay_and_ends_exactly()
    {
        var seen = new List<string>();
        _thing.MoveLocalX(10, 1).Ease(Ease.Linear).Delay(1)
            .OnStart(() => seen.Add($"start {X}")).OnComplete(() => seen.Add($"end {X}"));
        Loop.Step(0.25);
        _thing.LocalPosition = new(2, 0, 0);

        for (var i = 0; i < 4; i++) Loop.Step(0.25);
        Assert.Equal(2, X);
        Loop.Step(0.25);
        Assert.Equal(4, X);
        Loop.Advance(1);

        Assert.Equal(["start 2", "end 10"], seen);
        Assert.False(Tweens.IsPlaying(_thing));
    }

    [Fact]
    public void Hiding_does_not_stop_a_tween_but_destroying_kills_it()
    {
        var killed = 0;
        _thing.MoveLocalX(8, 1).Ease(Ease.Linear).OnKill(() => killed++).OnComplete(() => killed = -100);
        _thing.Active = false;
        Loop.Step(0.25);
        Loop.Step(0.25);
        Assert.Equal(2, X);

        _thing.Destroy();
        Loop.Step(0);
        Loop.Advance(2);

        Assert.Equal(2, X);
        Assert.Equal(1, killed);
    }

    [Theory]
    [InlineData(2, true, 0)]
    [InlineData(3, true, 10)]
    [InlineData(2, false, 10)]
    public void Loops_end_where_they_should(int loops, bool thereAndBack, float end)
    {
        var completed = 0;
        _thing.MoveLocalX(10, 0.3).Loops(loops, thereAndBack).OnComplete(() => completed++);
        Loop.Advance(1.5);
        Assert.Equal((end, 1), (X, completed));
    }

    [Fact]
    public void Of_two_tweens_on_one_property_the_later_started_wins()
    {
        _thing.MoveLocalX(100, 0.5).Ease(Ease.Linear).Delay(0.5);
        _thing.MoveLocalX(-100, 2).Ease(Ease.Linear);
        Loop.Advance(1.2);
        Assert.True(X < 0);

        _thing.LocalPosition = default;
        Tweens.KillAll();
        _thing.MoveLocalX(100, 1).Delay(0.5);
        _thing.MoveLocalX(-100, 2);
        Loop.Advance(1.2);
        Assert.True(X > 0);
    }

    [Fact]
    public void A_long_tween_keeps_counting_in_small_steps()
    {
        _thing.MoveLocalX(1, 30 * 3600).Ease(Ease.Linear);
        for (var i = 0; i <= 15 * 3600 * 10; i++) Loop.Step(0.1);
        Assert.Equal(0.5f, X, 1e-5f);
    }

    [Fact]
    public void A_shake_rides_on_a_move_and_leaves_no_trace()
    {
        _thing.MoveLocalX(10, 1).Ease(Ease.Linear);
        _thing.Shake(0.5, 3);
        var thrown = 0f;
        for (var i = 0; i < 60; i++)
        {
            Loop.Step(1 / 60d);
            Assert.Equal(i / 6f, X, 0.01f);
            thrown = Math.Max(thrown, Math.Abs(_thing.WorldMatrix.Translation.X - X));
        }
        Assert.InRange(thrown, 0.5f, 3);
        Assert.Equal(X, _thing.WorldMatrix.Translation.X);
    }

    [Fact]
    public void A_move_in_the_world_counts_from_no_parent()
    {
        var child = new SceneObject("Child", _thing);
        _thing.LocalPosition = new(10, 0, 0);
        _thing.LocalAngles = new(0, 0, 90);
        var steps = 0;
        child.MoveX(4, 0.1).OnStep(() => steps++);
        child.MoveY(7, 0.1);
        for (var i = 0; i < 4; i++) Loop.Step(0.05);

        Assert.True(Vector3.Distance(new(4, 7, 0), child.Position) < 0.001f, $"{child.Position}");
        Assert.Equal(3, steps);
    }

    [Fact]
    public void Jumps_and_punches_swing_out_and_end_where_they_should()
    {
        _thing.JumpTo(new(4, 1, 0), 3, 2, 1).Ease(Ease.Linear);
        _thing.PunchScale(new(0.5f), 1);
        _thing.PunchAngles(new(0, 0, 30), 1);
        var (high, large, turned) = (0f, 0f, 0f);
        for (var i = 0; i < 61; i++)
        {
            Loop.Step(1 / 60d);
            (high, large, turned) = (Math.Max(high, _thing.LocalPosition.Y), Math.Max(large, _thing.LocalScale.X), Math.Max(turned, _thing.LocalAngles.Z));
        }
        Assert.InRange(high, 3.5f, 4);
        Assert.InRange(large, 1.4f, 1.5f);
        Assert.InRange(turned, 25, 30);
        Assert.Equal((new(4, 1, 0), Vector3.One, Vector3.Zero), (_thing.LocalPosition, _thing.LocalScale, _thing.LocalAngles));
    }

    [Fact]
    public void A_sequence_runs_its_parts_in_order_however_long_a_frame_is()
    {
        var seen = "";
        var sequence = Tweens.Sequence(_thing);
        sequence.Wait(0.1).Append(_thing.MoveLocalX(1, 0.1).OnComplete(() => seen += "a"))
            .Join(_thing.MoveLocalY(5, 0.05).OnComplete(() => seen += "b"))
            .Call(() => seen += "c")
            .Append(_thing.MoveLocalX(3, 0.1).OnStart(() => seen += X))
            .Loops(2);

        Loop.Step(0.01);
        Loop.Step(0.25);
        Assert.Equal("abc1", seen);
        Loop.Step(0.25);
        Loop.Step(0.25);

        Assert.Equal("abc1abc", seen);
        Assert.Equal(new Vector3(3, 5, 0), _thing.LocalPosition);
        Assert.False(sequence.IsPlaying);
    }

    [Fact]
    public void A_sequence_there_and_back_ends_where_it_began()
    {
        Tweens.Sequence(_thing).Append(_thing.MoveLocalX(1, 0.2)).Append(_thing.MoveLocalX(-4, 0.2)).Loops(2, true);
        var most = 0f;
        for (var i = 0; i < 60; i++)
        {
            Loop.Step(1 / 60d);
            most = Math.Max(most, X);
        }
        Assert.InRange(most, 0.9f, 1);
        Assert.Equal(0, X);
    }

    [Fact]
    public void Killing_an_object_spares_its_children_and_calls_no_end()
    {
        var child = new SceneObject("Child", _thing);
        _thing.Add<Rect>().AnchorX(5, 0.1).OnComplete(() => Assert.Fail("completed"));
        child.MoveLocalX(5, 0.1);

        Tweens.Kill(_thing);
        Loop.Advance(0.5);

        Assert.Equal(5, child.LocalPosition.X);
    }

    [Fact]
    public void Every_ease_starts_at_0_and_ends_at_1()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal((0, 1), ((float)Math.Round(ease.At(0), 3), (float)ease.At(1)));
            Assert.InRange(ease.At(0.5), -0.1, 1.1);
        }
        Assert.Equal(-0.1, Enumerable.Range(0, 101).Min(i => Ease.InBack.At(i / 100d)), 0.001);
    }

    [Fact]
    public void A_template_tween_plays_pauses_rewinds_and_stops()
    {
        var tween = _thing.Add<TemplateTween>();
        (tween.Kind, tween.To, tween.Relative, tween.Seconds, tween.Ease, tween.Loops) = (TweenKind.Move, new(4, 0, 0), true, 1, Ease.Linear, -1);
        _thing.LocalPosition = new(10, 0, 0);

        Loop.Step(0.25);
        Loop.Step(0.25);
        Assert.Equal(11, X);
        tween.Pause();
        Loop.Step(0.25);
        Assert.Equal((11, false), (X, tween.IsPlaying));
        tween.Rewind();
        Assert.Equal(10, X);
        tween.Play();
        Loop.Step(0.25);
        Loop.Step(0.25);
        Assert.Equal(11, X);
        tween.Stop();
        Loop.Step(0.25);
        Assert.Equal((11, false), (X, tween.IsPlaying));
    }
}
