namespace Game;

/// <summary>A bar over something on the map: a frame that pops up, and a fill that shrinks and changes its colour.</summary>
public class HpBar : Component
{
    static readonly (float Share, Color Color)[] Steps = [(0.3f, Color.Parse("#F0503C")), (0.6f, Color.Parse("#FFC02E")), (1, Color.Parse("#7CD45F"))];

    Tween? _hpBarTween;

    /// <summary>The scale from which the frame springs, and where it comes to rest.</summary>
    public float From { get; set; } = 0.6f;

    public float To { get; set; } = 0.7f;

    /// <summary>Its fill; the only child of that carries the picture.</summary>
    SceneObject Fill => Object.FindChild("HPBody")!;

    public bool IsShown => Object.Active;

    public void Show(float share)
    {
        _hpBarTween?.Kill();
        Object.Active = true;
        Object.LocalScale = new(From);
        _hpBarTween = Object.ScaleTo(To, 0.2f).Ease(Ease.OutBack);
        SetFill(share);
    }

    public void SetFill(float share)
    {
        share = float.IsNaN(share) ? 0 : Math.Clamp(share, 0, 1);
        Fill.LocalScale = new(share, 1, 1);
        Fill.Child(0)!.Get<SpriteView>()!.Color = Array.Find(Steps, step => share <= step.Share).Color;
    }

    public void Close()
    {
        _hpBarTween?.Kill();
        if (!Object.IsActive)
        {
            Object.Active = false;
            return;
        }
        _hpBarTween = Object.ScaleTo(0, 0.2f).Ease(Ease.InBack).OnComplete(() => Object.Active = false);
    }
}
