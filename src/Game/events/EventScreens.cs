namespace Game;

/// <summary>Screens of the events that others bring up to date while they are open.</summary>
public static class EventScreens
{
    extension(UIManager ui)
    {
        public PostApocalypseSetUnit_Popup? PostApocalypseSetUnit => ui.Slot<PostApocalypseSetUnit_Popup>();

        public PostApocalypseUnitChoose_Popup? PostApocalypseUnitChoose => ui.Slot<PostApocalypseUnitChoose_Popup>();
    }
}
