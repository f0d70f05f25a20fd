using Zorvik.Chat.Models;

namespace Game;

/// <summary>What somebody says in the chat can be read over one of their groups, or over their base.</summary>
public class TribeSpeech : Component
{
    readonly Dictionary<string, TribeChatBubble> _bubbles = [];
    ChatManager _chat = null!;

    protected override void OnEnable()
    {
        _chat = Services.Chat;
        _chat.OnSaid += Say;
    }

    protected override void OnDisable() => _chat.OnSaid -= Say;

    void Say(ChatMessage line)
    {
        if (ChatPreview.IsLocked || string.IsNullOrWhiteSpace(line.message) || line.userid is not { } user || FindSpeaker(user) is not { } marks) return;
        if (_bubbles.Remove(user, out var last) && last.IsAlive) Pictures.Destroy(last.Object);
        if (Pictures.Instantiate(nameof(TribeChatBubble), Object)?.Get<TribeChatBubble>() is not { } bubble) return;
        bubble.Say(line, marks);
        _bubbles[user] = bubble;
    }

    /// <summary>The names of whatever stands nearest to the middle of the view, if anything is in sight.</summary>
    static SceneObject? FindSpeaker(string user)
    {
        var groups = Services.TribeGroup.TribeGroups.Values.Where(group => group.EntityData.UserId == user).Select(group => group.Marks);
        var bases = Services.TribeBuild.TribeBaseDictionary.Values.Where(nest => nest.EntityData.UserId == user).Select(nest => nest.Object.Child("Marks")!);
        var eye = Services.TribeInput.MainCamTr.Position;
        return groups.Concat(bases).Where(marks => marks.IsActive).MinBy(marks => Vector3.Distance(marks.Position, eye));
    }
}
