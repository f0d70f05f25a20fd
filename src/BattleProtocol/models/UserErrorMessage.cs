using MessagePack;

namespace Zorvik.Tribe.Battle.Shared.Models;

/// <summary>Tells a player why a command was refused.</summary>
[MessagePackObject]
public class UserErrorMessage
{
    [Key(0)] public string? UserId { get; set; }
    [Key(1)] public UserErrorType ErrorType { get; set; }
}
