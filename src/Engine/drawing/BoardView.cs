namespace Engine;

/// <summary>Thousands of sprites that lie still on one plane and are drawn from one buffer.</summary>
public sealed class BoardView : Visual
{
    public int Count { get; private set; }

    /// <summary>Makes room for this many tiles, all empty.</summary>
    public void Build(int count) => Count = count;

    /// <summary>The position is the place of the sprite's pivot on the board.</summary>
    public void Set(int index, Sprite? sprite, Vector2 position, Color color) { }

    public void SetSprite(int index, Sprite? sprite) { }

    public void SetColor(int index, Color color) { }

    protected internal override void Draw(QuadList quads) { }
}
