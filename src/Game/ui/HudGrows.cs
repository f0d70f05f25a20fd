namespace Game;

/// <summary>In a wide window there is room for larger buttons along its edges.</summary>
public class HudGrows : Component
{
    const float Largest = 1.3f;

    protected override void OnEnable() => Fit();

    protected override void OnLateUpdate() => Fit();

    void Fit() => Get<Canvas>()!.Zoom = Math.Clamp(Screen.Width / Screen.DesignWidth, 1, Largest);
}
