namespace Game;

/// <summary>Panels that change together between a folded and an open layout.</summary>
public class UIDynamicPanel : Component, IDesignTool
{
    public enum PanelPositionType { ANCHORED = 0, LOCAL = 1 }

    public class PanelSetting
    {
        public PanelPositionType PositionType { get; set; }
        public SceneObject? Panel { get; set; }
        public Vector3 ExpandPos { get; set; }
        public Vector3 CollapsePos { get; set; }
        public Vector2 ExpandSize { get; set; }
        public Vector2 CollapseSize { get; set; }
        public Vector3 ExpandRotation { get; set; }
        public Vector3 CollapseRotation { get; set; }
        public Vector3 ExpandScale { get; set; } = Vector3.One;
        public Vector3 CollapseScale { get; set; } = Vector3.One;
    }

    Tween? _animation;
    bool _isExpand, _isPlaced;

    public PanelSetting[] Panels { get; set; } = [];

    public Curve AnimationCurve { get; set; } = new(Vector2.Zero, Vector2.One);

    /// <summary>Seconds.</summary>
    public float AnimationDuration { get; set; } = 0.3f;

    public bool IsExpanded => _isExpand;

    public void Expand(bool immediate = false) => Go(true, immediate);

    public void Collapse(bool immediate = false) => Go(false, immediate);

    public void Toggle(bool immediate = false) => Go(!_isExpand, immediate);

    /// <summary>The first call places the panels in any case.</summary>
    void Go(bool isExpand, bool immediate)
    {
        if (_isPlaced && _isExpand == isExpand) return;
        _animation?.Kill();
        (_isPlaced, _isExpand) = (true, isExpand);
        if (immediate) PlaceAll(1);
        else _animation = Tweens.Value(this, AnimationDuration, PlaceAll).Ease(Ease.Linear);
    }

    // --- While designing

    /// <summary>The preview shows the panels open or folded, as <see cref="previewExpand"/> says.</summary>
    public bool EnablePreview { get; set; }

    public bool previewExpand { get; set; }

    public void PreviewToggle() => previewExpand = !previewExpand;

    public void Arrange()
    {
        if (!EnablePreview) return;
        foreach (var panel in Panels) PanelLerp(panel, previewExpand ? 1 : 0);
    }

    /// <summary>Takes the panel's present layout as its open one.</summary>
    public void WriteExpand(int i)
    {
        if (LayoutOf(Panels[i]) is var (place, size, angles, scale))
            (Panels[i].ExpandPos, Panels[i].ExpandSize, Panels[i].ExpandRotation, Panels[i].ExpandScale) = (place, size, angles, scale);
    }

    public void WriteCollapse(int i)
    {
        if (LayoutOf(Panels[i]) is var (place, size, angles, scale))
            (Panels[i].CollapsePos, Panels[i].CollapseSize, Panels[i].CollapseRotation, Panels[i].CollapseScale) = (place, size, angles, scale);
    }

    public void RemovePanel(int i) => Panels = [.. Panels[..i], .. Panels[(i + 1)..]];

    static (Vector3 Place, Vector2 Size, Vector3 Angles, Vector3 Scale)? LayoutOf(PanelSetting setting)
    {
        if (setting.Panel is not { Rect: { } rect } panel) return null;
        var place = setting.PositionType == PanelPositionType.LOCAL ? panel.LocalPosition : new Vector3(rect.AnchoredPosition, 0);
        return (place, rect.SizeDelta, panel.Angles, panel.LocalScale);
    }

    // --- Movement

    void PlaceAll(float progress)
    {
        foreach (var panel in Panels) PanelLerp(panel, _isExpand ? progress : 1 - progress);
    }

    /// <summary>0 is folded, 1 open.</summary>
    public void PanelLerp(PanelSetting setting, float t)
    {
        if (setting.Panel is not { Rect: { } rect } panel) return;
        t = Math.Clamp(AnimationCurve.At(t), 0, 1);
        var place = Vector3.Lerp(setting.CollapsePos, setting.ExpandPos, t);
        if (setting.PositionType == PanelPositionType.LOCAL) panel.LocalPosition = place;
        else rect.AnchoredPosition = new Vector2(place.X, place.Y);
        rect.SizeDelta = Vector2.Lerp(setting.CollapseSize, setting.ExpandSize, t);
        panel.LocalAngles = Vector3.Lerp(setting.CollapseRotation, setting.ExpandRotation, t);
        panel.LocalScale = Vector3.Lerp(setting.CollapseScale, setting.ExpandScale, t);
    }
}
