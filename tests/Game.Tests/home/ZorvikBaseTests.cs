using Engine;

namespace Game.Tests;

public class ZorvikBaseTests : HomeTest
{
    static ZorvikBase Figure(Skin skin)
    {
        var figure = Game.Unit.GetZorvikBase(skin, Define.ZorvikBaseType.Unit);
        Loop.Advance(0.1);
        return figure;
    }

    static SpriteView View(ZorvikBase figure, ZorvikBase.SpriteTag part) => figure.Object.Child((int)part)!.Get<SpriteView>()!;

    [Fact]
    public void A_figure_wears_what_its_look_says()
    {
        var figure = Figure(new Skin { BodyColorNum = 12, BellyColorNum = 999, PatternNum = 8, PatternColorNum = 3, Skin_0 = 5, Skin_2 = 44 });

        Assert.Equal((Color)Define.ZorvikColors[12], View(figure, ZorvikBase.SpriteTag.L_Leg).Color);
        Assert.Equal((Color)Define.ZorvikColors[0], View(figure, ZorvikBase.SpriteTag.Belly).Color);
        Assert.Equal("Arm-8", View(figure, ZorvikBase.SpriteTag.Pattern_Arm).Sprite!.Name);
        Assert.Equal("Body-5", View(figure, ZorvikBase.SpriteTag.Skin_Body).Sprite!.Name);
        Assert.Equal("Leg-44", View(figure, ZorvikBase.SpriteTag.Skin_Leg).Sprite!.Name);
        Assert.False(View(figure, ZorvikBase.SpriteTag.Skin_Head).Object.Active);

        View(figure, ZorvikBase.SpriteTag.Body).Color = Color.Black;
        figure.CheckSrpite();
        Assert.True(figure.IsCorrectBodyColor());
    }

    [Fact]
    public void Living_skins_take_a_new_picture_every_second_frame()
    {
        var head = View(Figure(new Skin { Skin_1 = 10_001 }), ZorvikBase.SpriteTag.Skin_Head);
        var seen = new List<Sprite?>();
        for (var frame = 0; frame < 30; frame++)
        {
            Loop.Step(1 / 60d);
            seen.Add(head.Sprite);
        }
        Assert.Equal(15, seen.Distinct().Count());
        Assert.DoesNotContain(null, seen);
    }
}
