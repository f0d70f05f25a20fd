namespace Game;

/// <summary>Screens of the tribe map that others bring up to date while they are open.</summary>
public static class TribeScreens
{
    extension(UIManager ui)
    {
        public TribeSetUnit_Popup? TribeUnitSetting => ui.Slot<TribeSetUnit_Popup>();
    }
}
