namespace Game;

/// <summary>A number that rises from whoever was struck, and fades.</summary>
public class TribeDamageText : Component
{
    const float RiseSeconds = 1.5f, FadeDelay = 0.5f, FadeSeconds = 1, PopSeconds = 0.3f;

    [FromTemplate] DamageVisualType _visualType;

    Label _damageText = null!;

    protected override void OnCreate() => _damageText = Object.GetInChildren<Label>()!;

    public void SetDamage(int damage) => (_damageText.Text, _damageText.Color) = ($"{damage}", _damageText.Color.WithAlpha(1));

    /// <summary>A number of weight springs up first.</summary>
    public void ShowDamage()
    {
        if (_visualType != DamageVisualType.Normal)
        {
            Object.LocalScale = Vector3.Zero;
            Object.ScaleTo(1, PopSeconds).Ease(Ease.OutBack);
        }
        Object.MoveY(Object.Position.Y + 1, RiseSeconds).Ease(Ease.OutCubic);
        Tweens.Value(_damageText, FadeSeconds, t => _damageText.Color = _damageText.Color.WithAlpha(1 - t)).Delay(FadeDelay).Ease(Ease.OutCubic)
            .OnComplete(() => Pictures.Destroy(Object));
    }
}
