namespace Game;

/// <summary>Banners side by side, of which one is seen at a time, with a dot for each.</summary>
public class UISwipeBanner : Component
{
    const float Seconds = 0.4f;

    Image[] _dotImages = [];
    int _currentIndex;
    Tween? _scrollTween;

    public SceneObject[] Banners { get; set; } = [];

    public Button? PrevButton { get; set; }

    public Button? NextButton { get; set; }

    /// <summary>For the others, and for the page that is open.</summary>
    public Sprite[] DotSprites { get; set; } = [];

    public Vector2 CenterOffset { get; set; }

    protected override void OnEnable() => Default();

    /// <summary>The first page, at once.</summary>
    public void Default()
    {
        _currentIndex = 0;
        for (var i = 0; i < Banners.Length; i++) Banners[i].LocalPosition = PlaceOf(i);
        RefreshDots();
    }

    protected override void OnCreate()
    {
        _dotImages = [.. FindChild("ScrollDots")?.Children.SelectMany(dot => dot.GetAllInChildren<Image>(inactive: true)) ?? []];
        for (var i = 0; i < _dotImages.Length; i++) _dotImages[i].Object.Active = i < Banners.Length;
        PrevButton?.AddButtonEvent(() => Pagination(_currentIndex - 1));
        NextButton?.AddButtonEvent(() => Pagination(_currentIndex + 1));
    }

    Vector3 PlaceOf(int banner) => new((banner - _currentIndex) * Object.Rect!.Width, CenterOffset.Y, 0);

    public void Pagination(int page)
    {
        if (_scrollTween is { IsPlaying: true }) return;
        page = Math.Clamp(page, 0, Math.Max(0, Banners.Length - 1));
        var hasChanged = page != _currentIndex;
        _currentIndex = page;
        RefreshDots();
        if (!hasChanged) return;
        for (var i = 0; i < Banners.Length; i++) _scrollTween = Banners[i].MoveLocalTo(PlaceOf(i), Seconds).Ease(Ease.InOutCirc);
    }

    void RefreshDots()
    {
        for (var i = 0; i < _dotImages.Length; i++) _dotImages[i].Sprite = DotSprites[i == _currentIndex ? 1 : 0];
    }
}
