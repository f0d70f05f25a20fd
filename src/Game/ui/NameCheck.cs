namespace Game;

/// <summary>Names every child after its picture.</summary>
public class NameCheck : Component, IDesignTool
{
    public void Arrange()
    {
        foreach (var child in Object.Children)
            if ((child.Get<Image>()?.Sprite ?? child.Get<SpriteView>()?.Sprite) is { } sprite) child.Name = sprite.Name;
    }
}
