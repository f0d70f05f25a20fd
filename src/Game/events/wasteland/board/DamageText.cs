namespace Game;

/// <summary>How much a blow has taken, on its way up.</summary>
public class DamageText : Component
{
    const float Height = 1;

    public const float Seconds = 1.5f;

    public void Rise(Vector3 from, int damage)
    {
        var label = Object.GetInChildren<Label>()!;
        (label.Text, Object.Position, Object.LocalScale) = ($"{damage}", from, new(1.3f));
        label.SetAlpha(1);
        Object.ScaleTo(1, 0.2f).Ease(Ease.OutBack);
        Object.MoveTo(from + new Vector3(0, Height, 0), Seconds).Ease(Ease.OutCubic);
        label.FadeTo(0, Seconds / 2).Delay(Seconds / 2).OnComplete(() => Pictures.Destroy(Object));
    }
}
