namespace Game;

/// <summary>Panels that change together between a folded and an open layout.</summary>
public class UIDynamicPanel : Component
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
