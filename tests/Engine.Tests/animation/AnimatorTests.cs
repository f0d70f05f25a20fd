namespace Engine.Tests;

/// <summary>Has a method that clips call by its name.</summary>
public class StrikeListener : Component
{
    public int Strikes;

    public void Strike() => Strikes++;
}

public class AnimatorTests : LoopTest
{
    Animator Make(string animations)
    {
        WriteAsset("animations/Test.xml", animations);
        var root = new SceneObject("Root");
        new SceneObject("Hip", root) { LocalPosition = new(1, 2, 0), LocalAngles = new(0, 0, 10) };
        new SceneObject("Foot", root) { LocalPosition = new(1, 0, 0) };
        var animator = root.Add<Animator>();
        animator.Controller = Assets.Get<AnimatorController>("Test");
        return animator;
    }

    const string Steps = """
        <Animations>
          <Clip name="Walk" seconds="1" loops="true">
            <Child path="Hip" y="0,0 0.5,1 1,0"/>
            <Event at="0.9" call="c"/><Event at="0" call="a"/><Event at="0.5" call="Strike"/>
          </Clip>
          <Clip name="Hop" seconds="0.5"><Child path="Hip" x="0,0 0.5,1"/></Clip>
          <Clip name="Sit" seconds="1"/>
          <State name="Walk"/><State name="Hop" then="Sit" fade="0.1"/><State name="Sit"/>
          <Transition to="Hop" if="Jump"/>
        </Animations>
        """;

    [Fact]
    public void Every_event_of_every_pass_fires_once_and_in_order()
    {
        var animator = Make(Steps);
        var listener = animator.Object.Add<StrikeListener>();
        var seen = "";
        animator.Fired += name => seen += name[0];
        animator.Speed = 4;
        Animator.MaxRate = 20;

        // Ten passes, in frames of 0.8 of one; the first frame shows the beginning.
        for (var i = 0; i < 13; i++) Loop.Step(0.2);
        for (var i = 0; i < 8; i++) Loop.Step(0.0125);

        Assert.Equal(string.Concat(Enumerable.Repeat("aSc", 10)), seen.TrimEnd('a'));
        Assert.Equal(10, listener.Strikes);
    }

    [Fact]
    public void A_hidden_animator_is_mute_and_starts_anew_when_it_is_shown()
    {
        var animator = Make(Steps);
        var seen = 0;
        animator.Fired += _ => seen++;
        animator.Play("Sit");
        Loop.Step(0.1);
        animator.Object.Active = false;
        Loop.Advance(3);
        Assert.Equal(0, seen);

        animator.Object.Active = true;
        Assert.Equal("Walk", animator.State);
    }

    [Fact]
    public void A_switch_opens_its_way_and_a_finished_state_leads_on()
    {
        var animator = Make(Steps);
        Loop.Step(0.1);
        animator.SetBool("Jump", true);
        Loop.Step(0.1);
        animator.SetBool("Jump", false);
        Assert.True(animator.IsPlaying("Hop"));
        Loop.Advance(0.6);
        Assert.True(animator.IsPlaying("Sit"));
        Loop.Advance(2);
        Assert.True(animator.IsPlaying("Sit"));
    }

    [Fact]
    public void Bones_carry_their_children_round_and_back_to_rest()
    {
        var animator = Make("""
            <Animations unit="10">
              <Bone name="Body" moves="Hip" pivot="10 0"><Bone name="Leg" moves="1"/></Bone>
              <Clip name="Fall" seconds="1"><Body turn="0,0 1,90"/><Leg y="0,0 1,-10"/></Clip>
              <Clip name="Stand" seconds="1"/>
            </Animations>
            """);
        var (hip, foot) = (animator.Object.Child("Hip")!, animator.Object.Child("Foot")!);
        Loop.Advance(1.1);
        AssertNear(new(-1, 0, 0), hip.LocalPosition);
        Assert.Equal(100, hip.LocalAngles.Z, 0.01f);
        AssertNear(new(2, 0, 0), foot.LocalPosition);

        animator.CrossFade("Stand", 0.5f);
        Loop.Advance(0.3);
        Assert.InRange(hip.LocalAngles.Z, 20, 90);
        Loop.Advance(0.4);
        AssertNear(new(1, 2, 0), hip.LocalPosition);
    }

    static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-3f, $"{expected} but {actual}");

    [Theory]
    [InlineData("<Animations>\n<Clip name=\"a\" seconds=\"x\"/></Animations>", "Test.xml:2")]
    [InlineData("<Animations>\n<Clip name=\"a\"><Child path=\"b\" turn=\"1,\"/></Clip></Animations>", "Test.xml:2")]
    [InlineData("<Animations>\n<State name=\"a\"/></Animations>", "no clip a")]
    [InlineData("<Animations>", "Test.xml")]
    public void A_broken_file_names_its_place_and_leaves_the_object_still(string xml, string report)
    {
        var animator = Make(xml);
        Assert.Contains(report, Assert.Single(Errors));
        Errors.Clear();
        animator.Play("a");
        Loop.Step(0.1);
        Assert.Equal("", animator.State);
    }

    [Fact]
    public void All_animations_of_the_game_can_be_read() =>
        Assert.All(Assets.Names<AnimatorController>(), name => Assert.NotNull(Assets.Get<AnimatorController>(name)));
}
