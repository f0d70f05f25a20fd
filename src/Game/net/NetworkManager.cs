namespace Game;

/// <summary>The one line to the game server.</summary>
public class NetworkManager : Component
{
    public static void Clear() { }
    public static void CreateClient() { }
}
