namespace Game;

/// <summary>Screens of the altar that others bring up to date while they are open.</summary>
public static class AltarScreens
{
    extension(UIManager ui)
    {
        public Altar_Main_Popup? AltarMain => ui.Slot<Altar_Main_Popup>();
        public Altar_RuneGrind_Popup? RuneGrind => ui.Slot<Altar_RuneGrind_Popup>();
        public Altar_RuneCreate_Popup? RuneCreate => ui.Slot<Altar_RuneCreate_Popup>();
        public Altar_RuneUpgrade_Popup? RuneUpgrade => ui.Slot<Altar_RuneUpgrade_Popup>();
    }
}
