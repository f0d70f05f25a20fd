namespace Game;

/// <summary>Something in the world that a finger presses. Of several under the finger it is the one in front.</summary>
public class SpriteButton : Component
{
    Tween? _tween;
    SpriteView? _renderer;

    public Action? OnPress { get; set; }
    public Action? OnRelease { get; set; }
    public Action? OnClick { get; set; }

    public SpriteView GetRenderer() => _renderer ??= Get<SpriteView>()!;

    /// <summary>Its sign lies right above it.</summary>
    public void SetSortingOrder(int order, bool withChild)
    {
        GetRenderer().Order = order;
        if (withChild) Object.Child(0)!.Get<SpriteView>()!.Order = order + 1;
    }

    public void SetColor(Color color)
    {
        foreach (var view in Object.GetAllInChildren<SpriteView>(inactive: true)) view.Color = color;
    }

    /// <summary>Takes the place of whatever moved it until now.</summary>
    public void RunTween(Tween tween)
    {
        _tween?.Kill();
        _tween = tween;
    }
}
