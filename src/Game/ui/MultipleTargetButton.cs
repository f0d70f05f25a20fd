namespace Game;

/// <summary>A button that shows its state on several pictures and texts.</summary>
public class MultipleTargetButton : Button
{
    List<TargetGraphic> childGraphics = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        RefreshTargetGraphics();
    }

    public void RefreshTargetGraphics() => childGraphics = Object.GetAllInChildren<TargetGraphic>(inactive: true);

    protected override void DoStateTransition(ButtonState state, bool instant)
    {
        foreach (var target in childGraphics) target.Graphic?.ShadeTo(Colors[state], instant ? 0 : Colors.FadeSeconds);
    }
}

/// <summary>Marks a picture or text that takes part in the state of a <see cref="MultipleTargetButton"/>.</summary>
public class TargetGraphic : Component
{
    public Visual? Graphic { get => field ??= (Visual?)Get<Image>() ?? Get<Label>(); set; }
}
