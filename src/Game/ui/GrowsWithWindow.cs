namespace Game;

/// <summary>In a window wider than the design, a popup that leaves room above and below is shown larger as a whole.</summary>
public class GrowsWithWindow : Component
{
    const float Largest = 1.6f, Margin = 90, Room = Screen.Height - 2 * Margin, LeastOfList = 1760;

    float _designed;

    public SceneObject Panel { get; set; } = null!;

    /// <summary>How far a drawer may hang out below the panel.</summary>
    public float Below { get; set; }

    /// <summary>What the sheet holds can be scrolled, so it may become lower for its rows to be read.</summary>
    public bool Scrolls { get; set; }

    /// <summary>How low it may become. Zero where all has to be seen at once.</summary>
    public float Least { get => field > 0 || !Scrolls ? field : LeastOfList; set; }

    protected override void OnEnable() => Fit();

    protected override void OnLateUpdate() => Fit();

    void Fit()
    {
        var panel = Panel.Rect!;
        // It grows about the middle of the screen, from which it may be off.
        var off = 2 * Math.Max(panel.AnchoredPosition.Y, Below - panel.AnchoredPosition.Y);
        if (Least > 0) panel.Height = HeightOf(panel, off);
        Object.LocalScale = new Vector3(ScaleFor(panel.Height + off));
    }

    float HeightOf(Rect panel, float off)
    {
        if (_designed == 0) _designed = panel.Height;
        return Math.Min(_designed, Room / ScaleFor(Least + off) - off);
    }

    static float ScaleFor(float height) => Math.Clamp(Math.Min(Screen.Width / Screen.DesignWidth, Room / Math.Max(1, height)), 1, Largest);
}
