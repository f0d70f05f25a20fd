namespace Engine.Tests;

public class ParticleTests : EngineTest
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
}
