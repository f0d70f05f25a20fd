namespace Game;

/// <summary>The overlay that keeps fingers off while a request is under way.</summary>
public class NetworkLoading : Component
{
    public static void Hide() { }
    public static void HideTribe() { }
    public static void HideNormal() { }
}
