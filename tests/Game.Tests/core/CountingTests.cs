using Engine;

namespace Game.Tests;

public class CountingTests : GameTest
{
    [Fact]
    public void A_new_count_ends_the_old_one()
    {
        var label = new SceneObject("Count").Add<Label>();
        var old = TextUtils.UINumberTween(label, 0, 10, 1);
        Loop.Advance(0.5);
        Assert.Equal("5", label.Text);

        TextUtils.UINumberTween(label, -5, 3_000_000_000, 1, "%d Food", ts: true);
        Assert.Equal(("0 Food", false), (label.Text, old.IsPlaying));
        Loop.Advance(1.1);
        Assert.Equal("3,000,000,000 Food", label.Text);
    }
}
