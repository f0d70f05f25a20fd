namespace Game;

/// <summary>A chat emoji.</summary>
public class EmojiItem : Item
{
    public EmojiItem() { }

    public EmojiItem(int emojiId) : base(Define.ItemType.Emoji, 1) => EmojiId = emojiId;

    public int EmojiId { get; set; }
}
