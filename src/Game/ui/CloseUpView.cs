namespace Game;

/// <summary>
/// Shows on the image beside it what the close-up camera sees. Screens lie above all cameras and would hide the creature.
/// </summary>
public class CloseUpView : Component
{
    protected override void OnEnable() => Show();

    protected override void OnUpdate() => Show();

    void Show() => Get<Image>()?.Picture = Managers.Game?.Game.CloseUp;
}
