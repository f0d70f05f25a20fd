namespace Game;

/// <summary>In a wide window there is room for larger buttons along its edges. What is no canvas grows about its pivot.</summary>
public class HudGrows : Component
{
    const float Largest = 1.3f;

    /// <summary>By how much, in the present window.</summary>
    public static float Share => Math.Clamp(Screen.Width / Screen.DesignWidth, 1, Largest);

    protected override void OnEnable() => Fit();

    protected override void OnLateUpdate() => Fit();

    void Fit()
    {
        if (Get<Canvas>() is { } canvas) canvas.Zoom = Share;
        else Object.LocalScale = new Vector3(Share);
    }
}
