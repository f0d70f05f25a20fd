namespace Game;

public enum NotificationType { PLAIN = 0, KEYED = 1, MAINTENANCE = 2, PICKUP = 3, DESTROY = 4 }

/// <summary>A message for everybody, as the chat server sends it.</summary>
public class NotificationMessage
{
    public NotificationType type { get; set; }
    public string message { get; set; } = "";
}
