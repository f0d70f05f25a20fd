namespace Game;

/// <summary>A box that unrolls, stays for a while and rolls up again. New words start it anew.</summary>
public class DropBox(SceneObject box, float stay, Action closed)
{
    const float Duration = 0.2f;
    static readonly Vector3 Collapsed = new(1, 0, 1);

    Tween? _alertTween;

    public void Open()
    {
        _alertTween?.Kill();
        box.LocalScale = Collapsed;
        _alertTween = box.ScaleTo(Vector3.One, Duration).Ease(Ease.OutBack).Real().OnComplete(Close);
    }

    void Close()
    {
        Managers.Global.Sound.Play("notification", 0.2f);
        _alertTween = box.ScaleTo(Collapsed, Duration).Delay(stay).Ease(Ease.InBack).Real().OnComplete(closed);
    }
}
