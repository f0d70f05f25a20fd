namespace Preview;

/// <summary>Shows a thing of the world as large as it fits, wherever its own middle lies.</summary>
sealed class WorldView
{
    /// <summary>Apart from the home, which is open all the time.</summary>
    static readonly Vector3 Place = new(6000, 0, 0);

    /// <summary>Far enough to see the widest landscape whole.</summary>
    const float First = 400;

    readonly SceneObject _shown;
    readonly Camera? _camera;

    internal WorldView(SceneObject shown, Color ground)
    {
        _shown = shown;
        shown.SetParent(null, keepWorld: false);
        // Much of the scenery waits until its place is reached.
        shown.Active = true;
        // A whole scene brings its own camera and knows its own place.
        if (shown.GetInChildren<Camera>() != null) return;
        shown.Position = Place;
        _camera = new SceneObject("Camera") { LocalPosition = Place with { Z = -First } }.Add<Camera>();
        (_camera.Background, _camera.Order) = (ground, 1000);
    }

    internal void Frame()
    {
        if (_camera == null) return;
        var (min, max) = (new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));
        foreach (var quad in Drawing.Quads)
        {
            if (quad.Source?.Object.IsBelow(_shown) != true) continue;
            foreach (var corner in (ReadOnlySpan<Corner>)[quad.A, quad.B, quad.C, quad.D])
                (min, max) = (Vector2.Min(min, corner.Screen), Vector2.Max(max, corner.Screen));
        }
        if (!(max.X > min.X)) return;
        var middle = _camera.ScreenToDepth((min + max) / 2, First);
        var share = (max - min) / Screen.Size;
        _camera.Object.Position = middle with { Z = -Math.Max(1, First * 1.2f * Math.Max(share.X, share.Y)) };
    }
}
