namespace Engine;

/// <summary>Touches the screen in place of a player, through the same hit tests.</summary>
public static class Finger
{
    /// <summary>Presses and releases in the middle of a control.</summary>
    public static void Tap(SceneObject control) { }

    public static void Tap(Vector2 screen) { }

    public static void Press(Vector2 screen) { }

    public static void Move(Vector2 screen) { }

    public static void Release() { }

    public static void Drag(Vector2 from, Vector2 to, float seconds) { }
}
