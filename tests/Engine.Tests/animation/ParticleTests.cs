namespace Engine.Tests;

public class ParticleTests : LoopTest
{
    [Fact]
    public void An_effect_puts_itself_away_when_its_last_emitter_has_finished_and_can_be_used_again()
    {
        var effect = new SceneObject("Effect");
        Sprite[] dot = [new Sprite("dot", """<svg xmlns="http://www.w3.org/2000/svg" width="8" height="8"/>""")];
        var first = effect.Add<ParticleView>();
        var second = new SceneObject("Second", effect).Add<ParticleView>();
        (first.Sprites, first.Burst, first.Life) = (dot, 3, new(0.5f));
        (second.Sprites, second.Rate, second.Seconds, second.Delay, second.Life) = (dot, 10, 1, 0.5f, new(0.3f));

        for (var use = 0; use < 2; use++)
        {
            effect.Active = true;
            first.Play();
            Loop.Advance(0.4);
            Assert.Equal((3, 0), (first.Count, second.Count));
            Loop.Advance(0.6);
            Assert.Equal(0, first.Count);
            Assert.InRange(second.Count, 2, 4);
            Assert.True(effect.Active);
            Loop.Advance(1);
            Assert.False(effect.Active);
        }
    }

    [Fact]
    public void Every_effect_of_the_game_shows_something_and_ends_unless_it_lasts()
    {
        new SceneObject("Camera") { LocalPosition = new(0, 0, -30) }.Add<Camera>();
        var canvas = new SceneObject("Canvas").Add<Canvas>().Object;
        var warnings = new List<string>();
        Log.Written += line => warnings.Add(line.Text);
        foreach (var file in Assets.Files.Where(f => f.Folder == "templates/effects"))
        {
            var effect = Assets.Instantiate(file.Name)!;
            if (effect.Rect != null) effect.SetParent(canvas, keepWorld: false);
            Loop.Advance(0.15);
            Assert.True(Drawing.Quads.Length > 0, $"{file.Name} shows nothing");
            Loop.Advance(5);
            Assert.Equal(effect.GetAllInChildren<ParticleView>(inactive: true).Exists(e => e.Lasts), effect.Active);
            effect.Destroy();
            Loop.Step(0);
        }
        Assert.Empty(warnings);
    }

    [Fact]
    public void A_missing_picture_is_reported_and_the_others_fly()
    {
        WriteAsset("art/Leaf.svg", """<svg xmlns="http://www.w3.org/2000/svg" width="8" height="8"/>""");
        WriteAsset("templates/Wind.xml", """<World with="ParticleView" sprites="Leaf Nowhere" burst="9"/>""");
        var warnings = new List<string>();
        Log.Written += line => warnings.Add(line.Text);

        var wind = Assets.Instantiate("Wind")!.Get<ParticleView>()!;
        Loop.Step(0.1);

        Assert.Equal(9, wind.Count);
        Assert.Contains("Nowhere", Assert.Single(warnings));
    }
}
