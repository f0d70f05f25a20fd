namespace Game;

/// <summary>A chat emoji.</summary>
public class EmojiItem : Item
{
    public EmojiItem() { }

    public EmojiItem(int emojiId) : base(Define.ItemType.Emoji, 1) => EmojiId = emojiId;

    public int EmojiId { get; set; }

    public override Item DeepCopy() => new EmojiItem { Type = Type, Amount = Amount, ExpiredAt = ExpiredAt, EmojiId = EmojiId };
}
