namespace Game;

/// <summary>A chat emoji.</summary>
public class EmojiItem : Item
{
    public int EmojiId { get; set; }
}
