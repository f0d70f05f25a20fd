namespace Game;

/// <summary>The mailbox, while it is open.</summary>
public static class ProgressionScreens
{
    extension(UIManager ui)
    {
        public Reward_Popup? Reward => ui.Slot<Reward_Popup>();
    }
}
