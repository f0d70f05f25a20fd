namespace Game;

/// <summary>One emoji to choose. Those that the player does not own are locked.</summary>
public class UI_EmojiItem : Component
{
    static readonly Color LOCK_COLOR = Color.Parse("#939393");

    Image _emojiImage = null!;
    int _emojiId = -1;

    protected override void OnCreate() => _emojiImage = Part<Image>("Emoji");

    /// <summary>The picture inside comes up after this, and only then can it move.</summary>
    protected override void OnEnable() => MainThread.Post(Show);

    void Show()
    {
        if (IsAlive && _emojiId >= 0) Pictures.ApplyEmojiImage(_emojiImage, _emojiId, -1);
    }

    /// <param name="action">Gets the emoji, and what was drawn for one of chance.</param>
    public void SetClick(int emojiId, Action<int, int> action)
    {
        _emojiId = emojiId;
        var isOwned = Me.Emojis.Contains(emojiId);
        _emojiImage.Color = isOwned ? Color.White : LOCK_COLOR;
        Part("Lock").Active = !isOwned;
        if (isOwned) Get<Button>()!.AddButtonEvent(() => action(emojiId, Draw()));
        Show();
    }

    int Draw() => Pictures.GetEmoji(_emojiId) is { IsRandomEmoji: true } emoji ? Random.Shared.Next(emoji.RandomSprites!.Count) : -1;
}
