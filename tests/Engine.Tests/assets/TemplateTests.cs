namespace Engine.Tests;

/// <summary>Carries what the template tests set.</summary>
public class TestScreen : Component
{
    public enum Mood { Calm, VeryWild }

    public class Pair
    {
        public string Title = "";
        public SceneObject? Of;
    }

    public Mood Feels { get; set; }
    public Padding Room { get; set; }
    public Color Tint { get; set; }
    public Button? First { get; set; }
    public SceneObject[] All { get; set; } = [];
    public List<Pair> Pairs { get; set; } = [];
    public string SeenAtCreation = "";

    protected internal override void OnCreate() => SeenAtCreation = $"{First?.Name} {Feels}";
}

public class TemplateTests : LoopTest
{
    [Fact]
    public void A_copy_holds_what_the_template_says_and_refers_to_itself()
    {
        WriteAsset("theme/styles.xml", """
            <Styles><Colors ink="#42281F"/><Shorthands mood="TestScreen.Feels"/><wild mood="very wild" tint="ink 50%"/></Styles>
            """);
        WriteAsset("theme/Frame.xml", """
            <Template title="" button="Ok">
              <Image width="1000" height="500"><Object name="Title" if="{title}"/><Slot/><Object name="{button}" with="Button"/><Slot for="Foot"/></Image>
            </Template>
            """);
        WriteAsset("templates/area/TestScreen.xml", """
            <Frame button="Yes" style="wild" room="10 20" first="#Yes" all="#Yes #Foot">
              <Component type="TestScreen"><Pairs><Pair title="a" of="#Inner"/><Pair title="b"/></Pairs></Component>
              <Foot/>
              <Frame name="Second" title="x" height="-40"><Object name="Inner"/></Frame>
            </Frame>
            """);
        WriteAsset("templates/area/Foot.xml", """<Object active="false" at="5 6"/>""");

        Assets.Instantiate("TestScreen");
        var copy = Assets.Instantiate("TestScreen")!;
        var screen = copy.Get<TestScreen>()!;

        Assert.Equal(["Second", "Yes", "Foot"], copy.Children.Select(c => c.Name));
        Assert.Equal(["Title", "Inner", "Ok"], copy.Child("Second")!.Children.Select(c => c.Name));
        Assert.Equal("Yes VeryWild", screen.SeenAtCreation);
        Assert.Equal(new Padding(10, 20, 10, 20), screen.Room);
        Assert.Equal(Color.Parse("#42281F").WithAlpha(0.5f), screen.Tint);
        Assert.Equal([copy.Child("Yes")!, copy.Child("Foot")!], screen.All);
        Assert.Equal(("a", copy.FindChild("Inner")), (screen.Pairs[0].Title, screen.Pairs[0].Of));
        Assert.False(copy.Child("Foot")!.Active);
        Assert.Equal(new Vector2(1000, 460), copy.Child("Second")!.Rect!.Size);
    }

    [Theory]
    [InlineData("""<Object colour="red"/>""", "Bad.xml:1: Bad has no colour")]
    [InlineData("<Object>\n<Imago/></Object>", "Bad.xml:2: no component or template Imago")]
    [InlineData("""<Object with="TestScreen" first="#Nobody"/>""", "Bad.xml:1: no Button called Nobody")]
    [InlineData("""<Object with="TestScreen" feels="merry"/>""", "Bad.xml:1: feels:")]
    [InlineData("<Object>", "Bad.xml:")]
    public void A_mistake_is_reported_with_its_place_and_spoils_nothing_else(string xml, string report)
    {
        WriteAsset("templates/Bad.xml", xml);
        Assets.Instantiate("Bad");
        Assert.Contains(report, Errors[0]);
        Errors.Clear();
    }

    [Fact]
    public void A_poolable_copy_comes_back_at_its_own_place()
    {
        WriteAsset("templates/Spark.xml", """<Object poolable="true" at="3 4"/>""");
        var parent = new SceneObject("Parent");
        var first = Assets.Instantiate("Spark", parent)!;
        var second = Assets.Instantiate("Spark", parent)!;
        first.LocalPosition = new(90, 90, 0);

        Assets.ReleaseAfter(first, 1);
        Assets.Release(first);
        Assets.Release(first);
        Assert.Equal(1, parent.ChildCount);
        Assert.False(first.IsActive);
        Assert.Same(first, Assets.Instantiate("Spark", parent));
        Assert.Equal(new Vector2(3, 4), first.Rect!.AnchoredPosition);

        // The old order was for its earlier use.
        Loop.Advance(2);
        Assert.True(first.IsActive);
        Assert.NotSame(second, Assets.Instantiate("Spark", parent));
    }

    /// <summary>Its stock would only ever grow.</summary>
    [Fact]
    public void What_is_built_on_a_poolable_template_waits_in_no_stock()
    {
        WriteAsset("templates/Spark.xml", """<Object poolable="true"/>""");
        WriteAsset("templates/RedSpark.xml", "<Spark/>");
        var spark = Assets.Instantiate("RedSpark")!;
        Assets.Release(spark);
        Loop.Step(1 / 60d);
        Assert.False(spark.IsAlive);
    }

    [Fact]
    public void A_template_saved_while_the_game_runs_changes_what_is_open()
    {
        var file = WriteAsset("templates/Sign.xml", """<Image width="100" color="#FF0000"><Label name="Text" text="sample" size="30"/></Image>""");
        TemplateWatch.Start();
        var sign = Assets.Instantiate("Sign")!;
        var label = sign.Child("Text")!.Get<Label>()!;
        label.Text = "from the game";

        File.WriteAllText(file, """<Image width="240" color="#FF0000"><Label name="Text" text="sample" size="50"/></Image>""");
        TemplateWatch.Reload();

        Assert.Equal((240, 50, "from the game"), (sign.Rect!.Width, label.Size, label.Text));
    }
}
