using Zorvik.Chat.Models;

namespace Game;

/// <summary>A line of the game itself, between those of players.</summary>
public class SystemChat : Component
{
    public void Init(ChatMessage chatMessage) => Object.GetInChildren<Label>()!.Text = chatMessage.message ?? "";
}
