namespace Game;

/// <summary>News that unfold line by line. The button comes last.</summary>
public abstract class TribeNews : UI_Popup
{
    public enum Buttons { OkBtn }
    public enum Images { TouchGuard }

    const float Duration = 0.3f, Pause = 2.5f, ButtonPause = 12.5f;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.OkBtn).AddButtonEvent(Exit);
    }

    public override void Init()
    {
        base.Init();
        foreach (var (i, line) in Part("BG").Children.Index())
        {
            line.LocalScale = line.LocalScale with { Y = 0 };
            Unfold(line, i * Pause);
        }
        var ok = GetButton(Buttons.OkBtn);
        ok.Object.LocalScale = Vector3.Zero;
        ok.Interactable = false;
        Unfold(ok.Object, ButtonPause).OnComplete(() => ok.Interactable = true);
    }

    static Tween Unfold(SceneObject thing, float after) => thing.ScaleTo(1, Duration).Delay(after).Ease(Ease.OutBack);
}
