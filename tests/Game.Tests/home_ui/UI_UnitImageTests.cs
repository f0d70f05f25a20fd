using Engine;
using Zorvik.Tribe.Battle.Shared.Models;

namespace Game.Tests;

public class UI_UnitImageTests : HomeTest
{
    readonly UI_UnitImage _image;

    public UI_UnitImageTests() => _image = Assets.Instantiate("UI_UnitImage", UI.Root)!.Get<UI_UnitImage>()!;

    Image Layer(string name) => Part(_image, name).Get<Image>()!;

    [Theory]
    [InlineData(0, false, false)]
    [InlineData(44, true, false)]
    [InlineData(10001, true, true)]
    public void A_skin_is_still_or_alive_by_its_number(int skin, bool isShown, bool isAlive)
    {
        _image.SetUnitInfo(new Skin { Skin_0 = 1, Skin_1 = 10000 });
        _image.SetUnitInfo(new Skin { Skin_0 = 1, Skin_1 = skin });
        Loop.Advance(0.1);

        var head = Layer("Skin1");
        Assert.Equal((isShown, isAlive), (head.Object.Active, head.Get<Animator>() != null));
        if (isShown) Assert.NotNull(head.Sprite);
    }

    [Fact]
    public void Colours_that_this_version_does_not_know_are_the_plain_one()
    {
        _image.SetTribeUnitInfo(new SkinInfo { BodyColorNum = 900, BellyColorNum = -1, PatternNum = 3, PatternColorNum = 58 });
        Assert.All(new[] { "Body", "Belly", "Pattern" }, name => Assert.Equal(Color.White, Layer(name).Color));

        _image.SetTribeUnitInfo(null);
        Assert.False(Layer("Pattern").Object.Active);
    }

    [Fact]
    public void The_defeated_stand_in_the_dark()
    {
        _image.SetUnitInfo(new Skin { BodyColorNum = 5, Skin_2 = 3 });
        var body = Layer("Body").Color;
        _image.SetActiveImage(false);
        Assert.Equal((body.R / 2, 0.5f, 1f), (Layer("Body").Color.R, Layer("Skin2").Color.G, Layer("Body").Color.A));
    }
}
