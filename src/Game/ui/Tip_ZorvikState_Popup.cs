namespace Game;

/// <summary>What creatures can be doing.</summary>
public class Tip_ZorvikState_Popup : Tip_Popup;
