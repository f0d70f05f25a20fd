namespace Game;

/// <summary>Who vouches for the player.</summary>
public enum AuthType { NONE = 0, APPLE = 1, GOOGLE = 2 }

/// <summary>The player's account.</summary>
public class AuthInfo
{
    /// <summary>The identity that it belongs to.</summary>
    public string? Token { get; set; }
    public AuthType Type { get; set; }
    public string? Email { get; set; }

    /// <summary>None before the account exists.</summary>
    public string? UserId { get; set; }
}
