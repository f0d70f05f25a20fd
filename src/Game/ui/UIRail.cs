namespace Game;

/// <summary>A strip of buttons that vanishes with the last of them.</summary>
public class UIRail : Component
{
    protected override void OnStart() => OnHierarchyChanged();

    protected override void OnHierarchyChanged() => Get<Image>()?.Enabled = Object.Children.Any(child => child.Active);
}
