namespace Game;

/// <summary>The light of a map, one picture as large as the view. It hangs before the camera, behind numbers and bars.</summary>
public class FieldLight : Component
{
    /// <summary>A little more than the view, or its edges show.</summary>
    const float Distance = 5, Spill = 1.06f;

    SpriteView _view = null!;

    public static FieldLight Hang(Camera camera, string picture, int order = 14500)
    {
        var light = new SceneObject("Light", camera.Object) { LocalPosition = new(0, 0, Distance) };
        var view = light.Add<SpriteView>();
        (view.Sprite, view.Order) = (Pictures.Load<Sprite>(picture), order);
        return light.Add<FieldLight>();
    }

    protected override void OnCreate()
    {
        _view = Get<SpriteView>()!;
        Fit();
    }

    /// <summary>The window may change its shape.</summary>
    protected override void OnLateUpdate() => Fit();

    void Fit()
    {
        var (height, picture) = (2 * Distance * Spill * MathF.Tan(MathF.PI / 6), _view.Bounds.Size);
        if (picture.Y > 0) Object.LocalScale = new(height * Screen.Size.X / Screen.Size.Y / picture.X, height / picture.Y, 1);
    }
}
