namespace Game;

public enum AuthType { NONE = 0, GOOGLE = 1, APPLE = 2 }

public class AuthInfo
{
    public string? UserId { get; set; }
    public AuthType Type { get; set; }
}

/// <summary>Who is playing.</summary>
public class AuthManager : SingletonStatic<AuthManager>
{
    public static AuthInfo Info { get; } = new();

    public static void ResetEvent() { }
}
