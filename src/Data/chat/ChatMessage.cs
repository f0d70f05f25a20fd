using Game;

namespace Zorvik.Chat.Models;

/// <summary>One line of the chat, with all that is shown of who said it. The names are those on the wire.</summary>
public struct ChatMessage
{
    /// <summary>Letters of a line.</summary>
    public const int LongestText = 200;

    public int userlv { get; set; }
    public string? userid { get; set; }
    public string? username { get; set; }
    public DateTimeOffset timestamp { get; set; }

    /// <summary>For an emoji its name.</summary>
    public string? message { get; set; }
    public ChatEmoji? emoji { get; set; }
    public Skin? skin { get; set; }
    public ChatProfileSkin? chatprofileskin { get; set; }
    public int total_hatches { get; set; }
    public List<Medal>? medals { get; set; }
    public int? verified { get; set; }

    /// <summary>Empty without a tribe, like its name and tag.</summary>
    public string? tribeid { get; set; }
    public string? tribename { get; set; }
    public string? tribetag { get; set; }
    public TribeSymbolData? tribesymbol { get; set; }

    /// <summary>Null when the player keeps it private.</summary>
    public int? vip { get; set; }
}

/// <summary>An emoji, and for a die or the like what it shows in the end.</summary>
public struct ChatEmoji(int id, int index)
{
    public int Id { get; set; } = id;

    /// <summary>-1 when nothing is drawn.</summary>
    public int Index { get; set; } = index;
}

/// <summary>What a player has put around picture and words.</summary>
public class ChatProfileSkin
{
    public int ProfileFrame { get; set; }
    public int ProfileBackground { get; set; }
    public int SpeechBubbleFrame { get; set; }
}

/// <summary>Somebody finds a line out of place.</summary>
public struct ChatReport
{
    public string? userId { get; set; }
    public string? message { get; set; }
    public string? reason { get; set; }
    public string? reportedBy { get; set; }
}

/// <summary>The server asks the game to do something.</summary>
public struct InvokeMethodMessage
{
    public string? methodName { get; set; }
    public string[]? parameters { get; set; }
}
