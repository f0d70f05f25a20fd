namespace Game;

/// <summary>In a window wider than the design, a popup that leaves room above and below is shown larger as a whole.</summary>
public class GrowsWithWindow : Component
{
    const float Largest = 1.6f, Margin = 90;

    public SceneObject Panel { get; set; } = null!;

    /// <summary>How far a drawer may hang out below the panel.</summary>
    public float Below { get; set; }

    protected override void OnEnable() => Fit();

    protected override void OnLateUpdate() => Fit();

    void Fit()
    {
        var (height, middle) = (Panel.Rect!.Height, Panel.Rect.AnchoredPosition.Y);
        var reach = Math.Max(middle + height / 2, height / 2 + Below - middle);
        var scale = Math.Min(Screen.Width / Screen.DesignWidth, (Screen.Height / 2 - Margin) / Math.Max(1, reach));
        Object.LocalScale = new Vector3(Math.Clamp(scale, 1, Largest));
    }
}
