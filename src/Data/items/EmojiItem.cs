namespace Game;

/// <summary>A chat emoji.</summary>
public class EmojiItem : Item
{
    public EmojiItem() { }

    public EmojiItem(int emojiId) : base(Define.ItemType.Emoji, 1) => EmojiId = emojiId;

    public int EmojiId { get; set; }

    public override bool IsLike(Item entry) => entry is EmojiItem { Type: Define.ItemType.Emoji } emoji && emoji.EmojiId == EmojiId;

    public override int Share => 1;
}
