using Zorvik.Chat.Models;

namespace Game;

/// <summary>A few words or an emoji over somebody's head. They go with whoever says them, and are gone in a moment.</summary>
public class TribeChatBubble : Component
{
    const float Seconds = 5, PopSeconds = 0.2f, Widest = 460, EmojiSize = 1.5f;
    const int MostLetters = 90;

    /// <summary>Above the names.</summary>
    static readonly Vector3 Above = new(0, 2.7f, 0);

    SceneObject? _marks;

    public void Say(ChatMessage line, SceneObject marks)
    {
        _marks = marks;
        var body = Object.Child("Body")!;
        Show(line);
        Object.SetLayer("TribeLayer4");
        Follow();
        body.LocalScale = Vector3.Zero;
        body.ScaleTo(1, PopSeconds).Ease(Ease.OutBack);
        TaskUtil.TaskDelay(this, Seconds, () => body.ScaleTo(0, PopSeconds).Ease(Ease.InBack).OnComplete(() => Pictures.Destroy(Object)));
    }

    void Show(ChatMessage line)
    {
        var (text, emoji, look) = (Part<Label>("ChatText"), Part("Emoji"), Pictures.GetProfileSkin(line.chatprofileskin?.SpeechBubbleFrame ?? 0));
        (text.Object.Active, emoji.Active) = (line.emoji == null, line.emoji != null);
        var bubble = Object.GetInChildren<TribeCustomContentSizeFitter>()!;
        bubble.Init(look);
        if (line.emoji is { } chosen)
        {
            bubble.AdjustSize(emoji, new(EmojiSize));
            Pictures.ApplyEmojiImage(emoji.GetInChildren<SpriteView>()!, chosen.Id, chosen.Index);
            return;
        }
        text.Text = ChatBox.InsertLineBreaksForLength(text, Shorten(line.message!), Widest);
        text.Color = look?.TextColor ?? Tones.Ink;
        bubble.AdjustTextSize(text);
    }

    static string Shorten(string words)
    {
        var letters = new System.Globalization.StringInfo(words);
        return letters.LengthInTextElements <= MostLetters ? words : letters.SubstringByTextElements(0, MostLetters) + "…";
    }

    protected override void OnLateUpdate() => Follow();

    void Follow()
    {
        if (_marks is not { IsAlive: true, IsActive: true })
        {
            Pictures.Destroy(Object);
            return;
        }
        Object.Position = _marks.ToWorld(Above);
        Object.LocalScale = _marks.LocalScale;
    }
}

/// <summary>Its speaker may walk, and others stand before or behind.</summary>
public class TribeChatBoxSorting : TribeSorting
{
    protected override void OnLateUpdate() => SpriteSorting();
}
