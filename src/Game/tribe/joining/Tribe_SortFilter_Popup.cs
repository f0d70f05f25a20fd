namespace Game;

/// <summary>Chooses the order of the tribes in a search.</summary>
public class Tribe_SortFilter_Popup : TribePopup
{
    public enum Buttons { BGExitBtn }
    public enum Images { TouchGuard }

    public void SettingButtonEvents(Action<int> choose)
    {
        foreach (var (i, button) in Part("BG").Children.Index())
            button.Get<Button>()!.AddButtonEvent(() =>
            {
                Exit();
                choose(i);
            });
    }
}
