using Engine;

namespace Game.Tests;

public class ResourceManagerTests : HomeTest
{
    static ResourceManager Resource => Managers.Global.Resource;

    readonly Image _image;

    public ResourceManagerTests()
    {
        _image = new SceneObject("Icon", UI.Root).Add<Image>();
        Loop.Step(0);
    }

    [Fact]
    public void An_emoji_moves_until_the_picture_shows_something_else()
    {
        Resource.ApplyEmojiImage(_image, 1, 0);
        var first = _image.Sprite;
        Loop.Advance(0.2);
        Assert.NotEqual(first, _image.Sprite);

        Resource.ApplyIconImage(_image, new Item(Define.ItemType.Bone, 1));
        Loop.Advance(0.2);
        Assert.Equal(("Bone_Icon", 1), (_image.Sprite!.Name, _image.Object.LocalScale.X));
    }

    [Fact]
    public void An_emoji_of_chance_ends_with_its_result()
    {
        Resource.ApplyEmojiImage(_image, 12, 4);
        Loop.Advance(1.5);
        Assert.StartsWith("Emoji_12_", _image.Sprite!.Name);
        Assert.DoesNotContain("Face", _image.Sprite.Name);
        Loop.Advance(1);
        Assert.Equal("Emoji_12_Face_5", _image.Sprite.Name);
    }

    [Fact]
    public void An_egg_wears_the_skin_that_the_player_has_chosen()
    {
        User.Me.HomeSkin = new() { Slots = { [HomeSkinType.egg] = 80 }, HomeSkins = { new(80, null) } };
        Resource.ApplyEggSprite(Define.EggType.BEST_ALL, _image);
        Assert.Equal("EggSkin_80", _image.Sprite!.Name);
        Resource.ApplyEggSprite(Define.EggType.STAT, _image);
        Assert.Equal("Egg_Normal", _image.Sprite!.Name);
        Resource.ApplyHomeSkinImage(_image, HomeSkinType.egg, 80, 0);
        Resource.ApplyHomeSkinImage(_image, HomeSkinType.egg, 4711, 0);
        Assert.Equal("Egg_Normal", _image.Sprite!.Name);
    }
}
