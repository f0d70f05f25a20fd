namespace Game;

/// <summary>A number that rises from whoever was struck, and fades.</summary>
public class TribeDamageText : Component
{
    const float RiseSeconds = 1.5f, FadeDelay = 0.5f, FadeSeconds = 1, PopSeconds = 0.3f;

    /// <summary>A number of weight springs up first.</summary>
    public bool IsSpecial { get; set; }

    public void ShowDamage(int damage)
    {
        var label = Object.GetInChildren<Label>()!;
        label.Text = $"{damage}";
        label.Color = label.Color.WithAlpha(1);
        if (IsSpecial)
        {
            Object.LocalScale = Vector3.Zero;
            Object.ScaleTo(1, PopSeconds).Ease(Ease.OutBack);
        }
        Object.MoveY(Object.Position.Y + 1, RiseSeconds).Ease(Ease.OutCubic);
        Tweens.Value(label, FadeSeconds, t => label.Color = label.Color.WithAlpha(1 - t)).Delay(FadeDelay).Ease(Ease.OutCubic).OnComplete(() => Pictures.Destroy(Object));
    }
}
