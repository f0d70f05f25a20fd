namespace Game;

/// <summary>
/// The foot of a HUD, or a sheet that covers it. It fills the width of a narrow window; in a wider one it stays in the middle, so
/// that the buttons at its ends are no long way apart.
/// </summary>
public class StaysTogether : Component
{
    const float Widest = 1500, Above = 430, Beside = 24;

    /// <summary>Stands above its left end, and in the corner beside it as soon as there is room.</summary>
    public SceneObject? Neighbour { get; set; }

    protected override void OnEnable() => Fit();

    protected override void OnLateUpdate() => Fit();

    void Fit()
    {
        var room = Object.Parent!.Rect!.Width;
        Object.Rect!.Width = Math.Min(Widest, room);
        if (Neighbour?.Rect is { } other)
            other.AnchoredPosition = new(Beside, (room - Widest) / 2 < other.Width + 2 * Beside ? Above : Beside);
    }
}
