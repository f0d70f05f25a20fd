namespace Game;

/// <summary>A bar over something on the map: a frame that pops up, and a fill that shrinks and changes its colour.</summary>
public class HpBar : Component
{
    /// <summary>Its colour, up to which share.</summary>
    static readonly (float Share, Color Color)[] _hpBarGradient = [(0.3f, Color.Parse("#F0503C")), (0.6f, Color.Parse("#FFC02E")), (1, Color.Parse("#7CD45F"))];

    /// <summary>What shrinks. Its only child carries the picture.</summary>
    SceneObject _hpbar = null!;

    SpriteView _hpgauge = null!;
    Tween? _hpBarTween;

    /// <summary>Bars that tell of something else than health have colours of their own.</summary>
    public (float Share, Color Color)[] Gradient { get; set; } = _hpBarGradient;

    /// <summary>The scale from which the frame springs, and where it comes to rest.</summary>
    public float From { get; set; } = 0.6f;

    public float To { get; set; } = 0.7f;

    protected override void OnCreate()
    {
        _hpbar = Part("HPBody");
        _hpgauge = _hpbar.Child(0)!.Get<SpriteView>()!;
    }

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
        _hpbar.LocalScale = new(share, 1, 1);
        _hpgauge.Color = ColorOf(share, Gradient);
    }

    /// <summary>The same on a screen, where a picture is the whole bar.</summary>
    public static void Fill(Image bar, float share)
    {
        bar.Fill = Math.Clamp(share, 0, 1);
        bar.Color = ColorOf(bar.Fill, _hpBarGradient);
    }

    static Color ColorOf(float share, (float Share, Color Color)[] gradient) => Array.Find(gradient, step => share <= step.Share).Color;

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
